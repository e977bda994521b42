using Engine;

namespace HollowHunt;

/// <summary>The lamp in the player's hand: it shines on what the player looks at, a moment later.</summary>
public class Flashlight : Behaviour
{
    /// <summary>How fast the hand follows the eyes, in shares a second.</summary>
    const float Follows = 13;
    const float Brightest = 26, Dimmest = 5;

    /// <summary>Turned by the look; the lamp is held below and beside it.</summary>
    public Transform View;

    Light lamp;
    Quaternion held;
    float far = 5;

    public static Light Lamp => new()
    {
        Kind = LightKind.Spot, Color = new(1, .95f, .85f), Intensity = Brightest, Range = 26, Angle = 52, InnerAngle = 12, CastsShadows = true, Haze = .0007f,
    };

    protected override void OnStart()
    {
        lamp = Get<Light>();
        held = View.Rotation;
    }

    protected override void OnAfterFrame()
    {
        held = Quaternion.Blend(held, View.Rotation, Maths.Approach(Follows, Time.FrameTime));
        if (!lamp.Enabled) return;

        var eyes = View.Position;
        float free = Physics.Ray(eyes, held.Forward, out var hit, lamp.Range, GameLayers.Ground, triggers: false) ? hit.Distance : lamp.Range;
        far = Maths.Lerp(far, MathF.Max(free, .25f), Maths.Approach(9, Time.FrameTime));
        // in the body's own room: a lamp in a wall would light what is behind it
        Transform.Position = eyes + Transform.Parent.ToWorldDirection(new(.17f, -.28f, .05f));
        Transform.Rotation = Quaternion.Look(eyes + held.Forward * far - Transform.Position, held.Up);
        // eyes get used to a bright spot: what is near isn't burnt out, and what is far can still be seen
        lamp.Intensity = Math.Clamp(far * far * 1.6f, Dimmest, Brightest);
    }

    public void Toggle() => lamp.Enabled = !lamp.Enabled;
}
