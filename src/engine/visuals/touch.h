#pragma once
// Parts of the interface that react to the finger: buttons and fields to type into.
#include "engine/component.h"
#include "engine/variables.h"

struct Event;

// Clicked when the finger goes down and up on it.
class Button : public Component {
public:
    Vec2 size{100, 100};  // around its object, in the object's own plane

    static void expose(Exposed<Button>& values) { values.all<&Button::size>(); }

protected:
    void enable() override;
    void disable() override;
    void destroyed() override { disable(); }
};

// A text that the player writes. Its object has a button, to choose it, and a label that shows it.
class InputField final : public Component {
public:
    std::string text;
    std::string placeholder;  // shown while it is empty
    bool masked = false;      // shows dots

    EXPOSE(text, placeholder, masked)

protected:
    void enable() override { wantLateUpdates(true); }
    void lateUpdate() override;
};

// One in each world: world.shared<Touches>(). Finds the button under the finger.
class Touches {
public:
    explicit Touches(World& world) : world_(world) {}

    void raiseClicks();  // once a frame, after the key events

    // The field that has been chosen takes what is typed.
    InputField* chosenField() const;
    void type(std::string_view text);
    void eraseLast();

private:
    friend class Button;
    void letGo(const ObjectRef& button);
    static void tell(const ObjectRef& object, const Event& event);
    ObjectRef buttonUnderFinger() const;

    World& world_;
    std::vector<Button*> buttons_;
    ObjectRef pressed_, chosen_;
    Vec2 finger_;  // in the last frame
};
