/*
 * Moves a trail from where it stands to a given point and then lets it fade.
 * instantiateFakeProjectileTrail takes it off its parent and sets active and moves; OnFrame moves
 * it and, once moves is off, shortens the trail's time until End destroys it or hides it under its
 * old parent. It has to stand at the start of the streak before that call, which reads its
 * position.
 */
namespace Qorvel;

/// <summary>A streak from the muzzle to where a shot has hit, for shots that are faster than any eye.</summary>
public class fakeProjectileTrailSystem : Behaviour
{
    public bool trailEnabled = true;
    public TrailRenderer mainTrail;
    /// <summary>Seconds from the muzzle to the target.</summary>
    public float speedMultiplier;
    /// <summary>How fast it fades at its end.</summary>
    public float reduceTrailTimeSpeed = 4;
    public float maxSpawnTime = 5;
    /// <summary>Hidden when it ends, and used again.</summary>
    public bool disableInsteadOfDestroyActive;

    [RunTime] public bool destroyTrailAfterTime;

    Transform home;
    Vector3 from, to;
    float way, shownAt;
    bool active, moves;

    protected override void OnCreate()
    {
        if (mainTrail == null) mainTrail = SceneObject.GetBelow<TrailRenderer>(inactiveToo: true);
    }

    public void instantiateFakeProjectileTrail(Vector3 newTargetPosition)
    {
        SceneObject.Active = trailEnabled;
        if (!trailEnabled) return;

        // Read before the parent is taken away, and kept for later shots; End needs it to put the
        // trail back.
        home ??= Transform.Parent;
        Transform.SetParent(null);
        (from, to) = (Transform.Position, newTargetPosition);
        way = 0;
        shownAt = Time.Now;
        (active, moves) = (true, true);
        // A way of no length has no direction to look in.
        if (to != from) Transform.Rotation = Quaternion.Look(to - from);
    }

    public void resetFakeProjectileTrail()
    {
        if (!active) return;

        active = false;
        moves = true;
        destroyTrailAfterTime = false;
        if (mainTrail == null) return;

        mainTrail.Time = 1;
        mainTrail.Clear();
    }

    protected override void OnFrame()
    {
        if (!active) return;

        if (moves)
        {
            // Share of the way done: with 0.5 seconds for all of it, a frame of 0.02 adds 0.04.
            // Zero or less arrives in one frame and isn't divided by.
            way = speedMultiplier <= 0 ? 1 : MathF.Min(way + Time.FrameTime / speedMultiplier, 1);
            Transform.Position = Vector3.Lerp(from, to, way);
            if (way >= 1) moves = false;
        }
        else if (mainTrail != null) mainTrail.Time -= Time.FrameTime * reduceTrailTimeSpeed;

        // Without a trail there is nothing to fade, so it ends in its first frame. The time limit
        // counts from the start and can end it in flight.
        if (mainTrail == null || mainTrail.Time <= 0 || destroyTrailAfterTime && Time.Now > shownAt + maxSpawnTime) End();
    }

    void End()
    {
        // Gives the trail its time of 1 back and wipes the old streak, so that the next use
        // doesn't begin faded.
        resetFakeProjectileTrail();
        if (home == null || !disableInsteadOfDestroyActive)
        {
            SceneObject.Destroy();
            return;
        }
        SceneObject.Active = false;
        Transform.SetParent(home);
    }

    public void stopTrailMovement() => moves = false;
    public void setSpeedMultiplier(float newValue) => speedMultiplier = newValue;
    public void setDestroyTrailAfterTimeState(bool state) => destroyTrailAfterTime = state;
    public void changeDestroyForSetActiveFunction(bool state) => disableInsteadOfDestroyActive = state;
}
