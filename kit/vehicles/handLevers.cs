namespace Qorvel;

/// <summary>Two levers, one in each hand, that show how a driver steers.</summary>
public class handLevers
{
    const float Felt = .05f, Follows = 10;

    /// <summary>Both smooth, like the levers themselves.</summary>
    public float steerInput, forwardInput, leftInput, rightInput;

    /// <param name="limit">Degrees; a lever that is pushed all the way leans twice as far.</param>
    public void Follow(float steer, float ahead, Transform left, Transform right, float limit)
    {
        float share = Math.Clamp(Follows * Time.FrameTime, 0, 1);
        (steerInput, forwardInput) = (float.Lerp(steerInput, steer, share), float.Lerp(forwardInput, ahead, share));
        var (toLeft, toRight) = Wanted(forwardInput, steerInput);
        (leftInput, rightInput) = (float.Lerp(leftInput, toLeft, share), float.Lerp(rightInput, toRight, share));
        Lean(left, leftInput * limit * 2);
        Lean(right, rightInput * limit * 2);
    }

    static (float Left, float Right) Wanted(float ahead, float steer)
    {
        if (MathF.Abs(ahead) <= Felt) return steer > 0 ? (0, steer) : (-steer, 0);
        if (MathF.Abs(steer) < Felt) return (ahead, ahead);

        // back with the hand of the side to which it turns
        return steer > 0 ? (MathF.Max(ahead, 0), -steer) : (steer, MathF.Max(ahead, 0));
    }

    static void Lean(Transform lever, float angle)
    {
        if (lever != null) lever.LocalAngles = lever.LocalAngles with { X = angle };
    }
}
