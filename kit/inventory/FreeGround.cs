namespace Qorvel;

/// <summary>Where somebody sees at once what falls to him, and doesn't stand on it.</summary>
public static class FreeGround
{
    /// <summary>Metres: a step away, at arm's height on the way there, so wide, and so high above the ground.</summary>
    const float Away = 1.1f, Arm = 1, Wide = .15f, Above = .35f, Below = 2;

    /// <summary>Degrees from straight ahead, best first.</summary>
    static readonly float[] sides = [0, 35, -35, 65, -65, 82, -82, 110, -110, 180];

    public static Vector3 Before(Transform who)
    {
        var arm = who.Position + who.Up * Arm;
        foreach (float side in sides)
        {
            var way = Quaternion.About(who.Up, side) * who.Forward;
            if (!Physics.SphereCast(arm, Wide, way, Away + Wide, triggers: false)
                && Physics.Ray(arm + way * Away, -who.Up, out var ground, Arm + Below, triggers: false)) return ground.Point + who.Up * Above;
        }
        return who.Position;
    }
}
