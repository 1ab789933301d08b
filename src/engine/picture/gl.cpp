#include "engine/picture/gl.h"

#include <stdexcept>

namespace {
GLuint compiled(GLenum kind, const std::string& source) {
    const GLuint shader = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (!good) {
        char log[2000] = "";
        glGetShaderInfoLog(shader, sizeof log, nullptr, log);
        throw std::runtime_error(std::string("shader: ") + log);
    }
    return shader;
}
}  // namespace

GlProgram::GlProgram(const char* vertex, const char* fragment, const std::string& defines) {
    const std::string head =
        "#version 300 es\nprecision highp float;\nprecision highp int;\n"
        "precision mediump sampler2DShadow;\n";
    const GLuint first = compiled(GL_VERTEX_SHADER, head + defines + vertex);
    const GLuint second =
        compiled(GL_FRAGMENT_SHADER, head + "#define FRAGMENT\n" + defines + fragment);
    id_ = glCreateProgram();
    glAttachShader(id_, first);
    glAttachShader(id_, second);
    glLinkProgram(id_);
    glDeleteShader(first);
    glDeleteShader(second);
    GLint good = 0;
    glGetProgramiv(id_, GL_LINK_STATUS, &good);
    if (!good) {
        char log[2000] = "";
        glGetProgramInfoLog(id_, sizeof log, nullptr, log);
        throw std::runtime_error(std::string("shader program: ") + log);
    }
    glUseProgram(id_);
    glUniform1i(at("shadows"), kShadowUnit);  // a program without it ignores this
}

void StreamBuffer::fill(const void* data, size_t bytes) {
    bind();
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(bytes), data, GL_STREAM_DRAW);
}
