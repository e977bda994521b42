namespace HollowHunt;

/// <summary>Moves its object there and back, as a part of a machine does.</summary>
public sealed class ToAndFro : Behaviour
{
    /// <summary>Metres, and degrees, from where it was built; seconds for both ways, and the share of them by which it is late.</summary>
    public Vector3 Moves, Turns;
    public float Seconds = 1, Late;

    Vector3 place;
    Quaternion turn;

    protected override void OnStart()
    {
        place = Transform.LocalPosition;
        turn = Transform.LocalRotation;
    }

    protected override void OnFrame()
    {
        float share = (1 - MathF.Cos((Time.Now / Seconds + Late) * MathF.Tau)) / 2;
        Transform.SetLocalPose(place + Vector3.Transform(Moves * share, turn), turn * Quaternion.Euler(Turns * share));
    }
}
