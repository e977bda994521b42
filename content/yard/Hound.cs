/*
 * Makes a hound out of Lurcher's beast and keeps it at its post. OnStart notes where it stands and
 * looks, so its place has to be set by then, as Make does. While it is alive and on its legs,
 * OnFrame brings it back in a straight line and then turns it the way it stood.
 */
namespace HollowHunt;

/// <summary>A hound that has been trained: it gets over everything and goes back to its place.</summary>
public class Hound : Behaviour
{
    /// <summary>Metres and degrees a second.</summary>
    const float Pace = 1.1f, Turns = 120;

    ragdollActivator limbs;
    Vector3 home;
    Quaternion ahead;

    public static SceneObject Make(Vector3 place)
    {
        var hound = Lurcher.Beast.Make();
        hound.Layer = GameLayers.Hunters;
        CapsuleCollider trunk = new() { Axis = Axis.Z, Radius = .2f, Height = 1.3f, Center = new(0, .68f, 0) };
        hound.Add(trunk);
        // not on its own back
        hound.Get<LegWalk>().GroundLayers = GameLayers.Ground;
        Carcass.Give(hound, Lurcher.Beast).mainCollider = trunk;
        Yard.Revive(hound);
        hound.Add(new Hound());
        hound.Transform.LocalPosition = place;
        return hound;
    }

    protected override void OnStart()
    {
        limbs = Get<ragdollActivator>();
        home = Transform.Position;
        ahead = Transform.Rotation;
    }

    protected override void OnFrame()
    {
        if (limbs.playerState != ragdollActivator.healthState.alive || limbs.currentState != ragdollActivator.ragdollState.animated) return;

        var way = (home - Transform.Position).WithY(0);
        bool isThere = way.Length() < .15f;
        float left = Maths.AngleBetween(Transform.Angles.Y, isThere ? ahead.Angles.Y : Quaternion.Look(way).Angles.Y);
        // At 120 degrees a second, a hound that looks the other way turns for (180 - 30) / 120 =
        // 1.25 s before it takes a step.
        Transform.Turn(Vector3.Up, Math.Clamp(left, -Turns * Time.FrameTime, Turns * Time.FrameTime));
        if (!isThere && MathF.Abs(left) < 30) Transform.Position += way.Normalized * Pace * Time.FrameTime;
    }
}
