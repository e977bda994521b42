namespace Qorvel;

/// <summary>Between a device and whoever it holds: tells when he has been taken away.</summary>
struct Tether
{
    /// <summary>Metres by which he may be farther from it than at first.</summary>
    const float Length = 2;

    float? atFirst;

    public bool Breaks(Transform device, Transform user)
    {
        float now = Vector3.Distance(device.Position, user.Position);
        atFirst ??= now;
        return now > atFirst + Length;
    }
}
