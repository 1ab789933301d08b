#pragma once
// Small owners of graphics driver objects.
#include <GLES3/gl3.h>

#include <cstddef>
#include <string>

inline constexpr GLint kShadowUnit = 1;  // texture unit; all other textures use unit 0

class GlProgram {
public:
    // `defines` are put in front of both sources. Throws with the driver's message.
    GlProgram(const char* vertex, const char* fragment, const std::string& defines = "");
    ~GlProgram() { glDeleteProgram(id_); }
    GlProgram(const GlProgram&) = delete;
    GlProgram& operator=(const GlProgram&) = delete;

    void use() const { glUseProgram(id_); }
    GLint at(const char* uniform) const { return glGetUniformLocation(id_, uniform); }

private:
    GLuint id_ = 0;
};

// A buffer that is filled anew for each camera.
class StreamBuffer {
public:
    StreamBuffer() { glGenBuffers(1, &id_); }
    ~StreamBuffer() { glDeleteBuffers(1, &id_); }
    StreamBuffer(const StreamBuffer&) = delete;
    StreamBuffer& operator=(const StreamBuffer&) = delete;

    void fill(const void* data, size_t bytes);
    void bind() const { glBindBuffer(GL_ARRAY_BUFFER, id_); }

private:
    GLuint id_ = 0;
};

// One attribute that advances once per instance.
inline void instanceAttribute(GLuint index, GLint count, GLenum type, bool normalised,
                              size_t stride, size_t offset) {
    glEnableVertexAttribArray(index);
    glVertexAttribPointer(index, count, type, normalised, static_cast<GLsizei>(stride),
                          reinterpret_cast<const void*>(offset));
    glVertexAttribDivisor(index, 1);
}
