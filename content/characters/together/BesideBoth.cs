namespace HollowHunt;

/// <summary>What the player does together with somebody is seen from the side, where neither hides the other; his own eyes are on the other one.</summary>
/// <remarks>Whoever moves the view himself has it for himself. In the end it is behind him again, so that the keys lead where he looks.</remarks>
public class BesideBoth : Behaviour
{
    public const string View = "Beside Both";

    /// <summary>Degrees between the line from one to the other and the view, metres that it needs there, and how soon it turns.</summary>
    const float Aside = 62, Room = 3.4f, Turns = 3.4f;

    /// <summary>Seconds in which it comes back, and for which before he is free, and how soon it turns then.</summary>
    const float Back = 1.1f, Before = .6f, TurnsBack = 5.5f;

    /// <summary>Degrees a second by which his eyes turn at the most, and how soon they follow.</summary>
    const float Swings = 300, Follows = 9;

    /// <summary>Degrees to either side to which his neck turns, and below which he doesn't look, or he would only see himself.</summary>
    const float Ahead = 75, Lowest = 46;

    /// <summary>Metres between two hands that hold each other.</summary>
    const float Clasped = .2f;

    playerComponentsManager hub;
    sharedActionSystem shared;
    float side, began, ends;

    protected override void OnStart() => (hub, shared) = (Get<playerComponentsManager>(), Get<sharedActionSystem>());

    protected override void OnFrame()
    {
        bool acts = shared is { sharedActionActive: true };
        if (acts && began == 0) Begin();
        if (!acts && Time.Now > ends - Before + Back || hub.mainPlayerCamera is not { } view)
        {
            began = 0;
            return;
        }
        if (view.getLastTimeMoved() > began) return;

        if (view.fullBodyAwarenessActive || view.firstPersonActive)
        {
            if (acts) Watch(view);
            return;
        }
        bool isOver = !acts || Time.Now > ends - Before;
        // with his back to a wall he is seen as he is
        if (isOver && !HasRoom(Transform.Angles.Y)) return;

        float left = Maths.AngleBetween(view.playerCameraTransform.Angles.Y, isOver ? Transform.Angles.Y : side);
        view.Lead(new(left * Maths.Approach(isOver ? TurnsBack : Turns, Time.FrameTime), 0));
    }

    void Begin()
    {
        began = Time.Now;
        ends = began + (shared.currentSharedActionContent.Get<Meeting>()?.pair.Length ?? 2);
        // the nearer side, if there is room
        float line = Transform.Angles.Y, now = hub.mainPlayerCamera?.playerCameraTransform.Angles.Y ?? line;
        float[] sides = [line + Aside, line - Aside];
        if (MathF.Abs(Maths.AngleBetween(now, sides[1])) < MathF.Abs(Maths.AngleBetween(now, sides[0]))) Array.Reverse(sides);
        side = HasRoom(sides[0]) ? sides[0] : HasRoom(sides[1]) ? sides[1] : now;
    }

    bool HasRoom(float heading) =>
        !Physics.Ray(Transform.Position + Vector3.Up * 1.3f, -Quaternion.Euler(0, heading, 0).Forward, Room, GameLayers.Ground, triggers: false);

    /// <summary>Follows the other one, as fast as a head turns. At first he glances at the hand that he takes.</summary>
    void Watch(playerCamera view)
    {
        var other = shared.firstCharacter == SceneObject ? shared.secondCharacter : shared.firstCharacter;
        if (other == null || other.Get<Animator>() is not { } body || body.GetBone(Bone.Head) is not { } head) return;

        var hand = body.GetBone(Bone.RightHand).Position;
        bool glances = Time.Now < (began + ends) / 2 && Vector3.Distance(hand, Get<Animator>().GetBone(Bone.RightHand).Position) < Clasped;
        var way = (glances ? hand : head.Position) - view.mainCameraTransform.Position;
        // nobody looks through his own back
        if (Vector3.Angle(Transform.Forward, way.WithY(0)) > Ahead) way = Transform.Forward + Vector3.Down * .3f;
        float aside = Maths.AngleBetween(view.playerCameraTransform.Angles.Y, MathF.Atan2(way.X, way.Z) * Maths.Degrees);
        float lower = MathF.Min(-MathF.Atan2(way.Y, way.WithY(0).Length()) * Maths.Degrees, Lowest) - view.lookAngle.Y;
        float most = Swings * Time.FrameTime, share = Maths.Approach(Follows, Time.FrameTime);
        view.Lead(new(Math.Clamp(aside * share, -most, most), Math.Clamp(lower * share, -most, most)));
    }
}
