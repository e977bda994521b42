namespace Qorvel;

/// <summary>How something has to be thrown to come down at a place.</summary>
public static class Arc
{
    /// <summary>Metres a second from the thrower to the place, as the crow flies.</summary>
    const float Speed = 20;

    public static Vector3 VelocityTo(Vector3 from, Vector3 to, Vector3 up)
    {
        var way = to - from;
        float seconds = way.Length() / Speed;
        if (seconds <= 0) return Vector3.Zero;

        // it loses on its way up what it would have fallen meanwhile
        return way / seconds + up * (Physics.Gravity.Length() * seconds / 2);
    }
}
