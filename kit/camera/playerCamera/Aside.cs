namespace Qorvel;

/// <summary>Between walls, where whoever climbs has no room behind him, the camera looks at him from the side.</summary>
public partial class playerCamera
{
    /// <summary>Metres of free way behind him with which a leap backwards would fill the picture, and by how much it has to be more elsewhere.</summary>
    const float Squeezed = 1.7f, Roomier = .3f;
    /// <summary>Seconds for which it stays ready after he has leapt off.</summary>
    const float Ready = 1.5f;

    /// <summary>Degrees about him, the best first: from there one sees the walls before and behind him.</summary>
    static readonly float[] sides = [90, -90, 120, -120, 60, -60];

    /// <summary>Degrees by which it stands aside, and wants to.</summary>
    float aside, goesAside;
    float heldAt = float.NegativeInfinity;

    Quaternion Aside(float degrees) =>
        pivotCameraTransform.LocalRotation.Inverted * Quaternion.Euler(0, degrees, 0) * pivotCameraTransform.LocalRotation;

    /// <summary>From aside, no shoulder is in the way that would have to be looked over, and a wall may be.</summary>
    Vector3 FromAside(Vector3 from, float degrees) => Aside(degrees) * new Vector3(from.X * MathF.Cos(degrees * Maths.Radians), from.Y, from.Z);

    void GoAside(Vector3 from)
    {
        if (playerControllerManager.IsHeld) heldAt = Time.Now;
        bool may = !fullBodyAwarenessActive && !firstPersonActive && !playerAiming && !lookingAtTarget && !driving && !dead
            && !playerControllerManager.playerOnGround && (aside != 0 || Time.Now < heldAt + Ready);
        float length = from.Length();
        if (!may || goesAside != 0 && Room(0) >= length) goesAside = 0;
        else if (Room(goesAside) is var most && most < Squeezed)
            foreach (float side in sides)
                if (Room(side) is var room && room > most + Roomier) (goesAside, most) = (side, room);
        aside = Maths.Lerp(aside, goesAside, Maths.Approach(6, getCurrentDeltaTime()));
        if (MathF.Abs(aside - goesAside) < .05f) aside = goesAside;

        float Room(float degrees)
        {
            IsBlocked(pivotCameraTransform.Position, pivotCameraTransform.ToWorldDirection(FromAside(from, degrees)), length, false, out float free);
            return free;
        }
    }
}
