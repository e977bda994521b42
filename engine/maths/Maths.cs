namespace Engine;

/// <summary>Small sums on numbers; angles in degrees.</summary>
public static class Maths
{
    public const float Degrees = 180 / MathF.PI, Radians = MathF.PI / 180;

    /// <summary>A blend whose share is held between 0 and 1.</summary>
    public static float Lerp(float a, float b, float share) => a + (b - a) * Math.Clamp(share, 0, 1);

    /// <summary>Where a value lies between two others, held between 0 and 1.</summary>
    public static float Share(float a, float b, float value) => a == b ? 0 : Math.Clamp((value - a) / (b - a), 0, 1);

    /// <summary>How much of a movement one step is: none while time stands still, and all of it if the movement takes no time.</summary>
    public static float ShareOf(float step, float duration) => step <= 0 ? 0 : duration > step ? step / duration : 1;

    /// <summary>The share of the way that whatever follows a goal at this rate covers in so many seconds: after a second the same at any frame rate.</summary>
    public static float Approach(float rate, float seconds) => 1 - MathF.Exp(-MathF.Max(rate, 0) * seconds);

    public static float MoveTowards(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + MathF.Sign(to - from) * most;

    /// <summary>Wraps into 0 to length, length left out.</summary>
    public static float Repeat(float value, float length)
    {
        float wrapped = value - MathF.Floor(value / length) * length;
        return wrapped >= length || wrapped < 0 ? 0 : wrapped;
    }

    public static float PingPong(float value, float length) => length - MathF.Abs(Repeat(value, length * 2) - length);

    /// <summary>The shortest way from one angle to another, from -180 to 180.</summary>
    public static float AngleBetween(float from, float to)
    {
        float way = Repeat(to - from, 360);
        return way > 180 ? way - 360 : way;
    }

    public static float LerpAngle(float a, float b, float share) => a + AngleBetween(a, b) * Math.Clamp(share, 0, 1);

    /// <summary>Equal but for what calculation with floats loses.</summary>
    public static bool Near(float a, float b) => MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 1e-8f);

    /// <summary>Follows a goal like a critically damped spring; reaches it in about the given time.</summary>
    public static float Smooth(float now, float goal, ref float speed, float smoothTime, float maxSpeed, float step)
    {
        if (step <= 0) return now;

        smoothTime = MathF.Max(smoothTime, 1e-4f);
        float omega = 2 / smoothTime;
        float x = omega * step;
        // exp(-x) as a quotient, within a few thousandths for the steps of a game
        float fade = 1 / (1 + x + .48f * x * x + .235f * x * x * x);
        float way = Math.Clamp(now - goal, -maxSpeed * smoothTime, maxSpeed * smoothTime);
        float from = now - way;
        float rest = (speed + omega * way) * step;
        speed = (speed - omega * rest) * fade;
        float result = from + (way + rest) * fade;
        if (goal - now > 0 != result > goal) return result;

        speed = 0;
        return goal;
    }

    public static float Smooth(float now, float goal, ref float speed, float smoothTime) =>
        Smooth(now, goal, ref speed, smoothTime, float.PositiveInfinity, Time.FrameTime);

    /// <summary>An S-shaped blend from 0 to 1.</summary>
    public static float SmoothStep(float share)
    {
        share = Math.Clamp(share, 0, 1);
        return share * share * (3 - 2 * share);
    }

    /// <summary>Wanders smoothly between 0 and 1 as time goes by, for each seed in its own way.</summary>
    public static float Wander(float time, float seed)
    {
        float at = MathF.Floor(time), share = time - at;
        return Lerp(Lot((int)at), Lot((int)at + 1), share * share * (3 - 2 * share));

        float Lot(int i)
        {
            uint h = (uint)i * 0x9E3779B1 ^ BitConverter.SingleToUInt32Bits(seed) * 0x85EBCA6B;
            h = (h ^ h >> 15) * 0x2C1B3C6D;
            h = (h ^ h >> 12) * 0x297A2D39;
            return (h >> 8) / (float)(1 << 24);
        }
    }
}
