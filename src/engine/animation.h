#pragma once
// Plays clips that move an object and what is below it (clips.h tells how they are written).
#include <string>
#include <string_view>
#include <vector>

#include "engine/component.h"
#include "engine/roster.h"
#include "engine/variables.h"

struct Clip;
struct ClipTrack;

struct ClipOptions {
    float speed = 1;  // negative: backwards from the end; 0 counts as 1
    bool stopOthers = true;
    bool loop = false;      // false: as the clip says
    float fade = 0;         // seconds in which it takes over from the pose before
    float weight = 1;       // how far it takes over
    ObjectRef within = {};  // moves only that object and what is below it
};

class Animation : public Component {
public:
    std::vector<std::string> clips;  // those it can play
    std::string clip;                // played when it is switched on and has nothing to go on with

    template <class Player>
    static void expose(Exposed<Player>& values) {
        values.template all<&Animation::clips, &Animation::clip>();
    }
    Animation();
    ~Animation() override;

    // False when it has no such clip. A clip that runs starts anew. While the player is off or its
    // object inactive, the clip waits.
    bool play(std::string_view clip, const ClipOptions& options = {});
    bool playing(std::string_view clip) const;

protected:
    void wake() override;
    void enable() override;
    void disable() override;
    void destroyed() override;
    virtual float pace() const { return 1; }  // of everything it plays

private:
    friend class Animations;
    struct Moved;
    struct Run;

    void advance(float seconds);
    void bind(Run& run, const ObjectRef& within);
    Vec3 restingPlace(SceneObject& object);
    void advanceWhilePlaying();

    std::vector<Run> runs_;                            // later ones on top
    std::vector<std::pair<ObjectRef, Vec3>> restsAt_;  // where objects stood before a clip
    int place_ = -1;
};

// An animation with states, which are its clips; switches lead from one to another.
class Animator final : public Animation {
public:
    float speed = 1;
    std::vector<std::string> rules;  // "activated: electrIn", "not activated: rest"

    static void expose(Exposed<Animator>& values) {
        Animation::expose(values);
        values.template all<&Animator::speed, &Animator::rules>();
    }

    void enter(std::string_view state) { play(state); }
    void set(std::string_view name, bool on);

private:
    float pace() const override { return speed; }
    std::vector<std::string> on_;
};
