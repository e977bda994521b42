namespace HollowHunt;

/// <summary>Legs that run round in an arc where others would stop and turn.</summary>
public class Striding : AINavMesh
{
    /// <summary>Degrees to the side to which they go while they turn, and metres that this takes at a run.</summary>
    const float Aside = 50, Room = .9f;

    /// <summary>Those are lost ahead, and made good.</summary>
    static readonly float lost = MathF.Cos(Aside * Maths.Radians);

    /// <summary>Less than a step, but they turn to it.</summary>
    const float Turns = .05f;

    Vector3 faces;

    /// <summary>Where to turn on the spot; to be told in every frame.</summary>
    public void Face(Vector3 direction) => faces = direction.Normalized * Turns;

    public override void moveNavMesh(Vector3 move, bool crouch, bool jump)
    {
        base.moveNavMesh(move == default ? faces : Bend(move), crouch, jump);
        faces = default;
    }

    Vector3 Bend(Vector3 wish)
    {
        var (here, ahead) = (AITransform.Position, AITransform.Forward);
        float angle = Vector3.SignedAngle(ahead, wish, AITransform.Up), pace = wish.Length();
        // round a goal that is so near, they would run in circles; and whoever keeps his eyes on somebody never turns
        bool watches = playerControllerManager.isPlayerAiming() || playerControllerManager.isStrafeModeActive();
        if (watches || pace < .01f || MathF.Abs(angle) <= Aside || agent.RemainingDistance < 2 * Room) return wish;

        var way = Quaternion.About(AITransform.Up, MathF.CopySign(Aside, angle)) * ahead;
        return agent.Map.Raycast(here, here + way * (Room * pace), agent.AreaMask, out _) ? wish : way * MathF.Min(1, pace / lost);
    }
}
