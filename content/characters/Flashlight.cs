namespace HollowHunt;

/// <summary>The lamp in the player's hand: it shines on what the player looks at, a moment later.</summary>
public class Flashlight : Behaviour
{
    /// <summary>How fast the hand follows the eyes, in shares a second.</summary>
    const float Follows = 13;

    /// <summary>Turned by the look; the lamp is held below and beside it.</summary>
    public Transform View;

    /// <summary>What the eyes turn by besides; the hand goes with them.</summary>
    public Transform Glance;

    Light lamp;
    Quaternion held;
    float far = 5;

    public static Light Lamp => new()
    {
        // large for a lamp, so that a face close by isn't burnt out, while the end of a hall is still guessed at
        Kind = LightKind.Spot, Color = new(1, .95f, .85f), Intensity = 1.6f, Size = 5, Range = 26, Angle = 62, InnerAngle = 4,
        CastsShadows = true, Haze = .0008f,
    };

    protected override void OnStart()
    {
        lamp = Get<Light>();
        held = Look;
    }

    protected override void OnAfterFrame()
    {
        held = Quaternion.Blend(held, Look, Maths.Approach(Follows, Time.FrameTime));
        if (!lamp.Enabled) return;

        var eyes = View.Position;
        float free = Physics.Ray(eyes, held.Forward, out var hit, lamp.Range, GameLayers.Ground, triggers: false) ? hit.Distance : lamp.Range;
        far = Maths.Lerp(far, MathF.Max(free, .25f), Maths.Approach(9, Time.FrameTime));
        // in the body's own room: a lamp in a wall would light what is behind it
        Transform.Position = eyes + Transform.Parent.ToWorldDirection(new(.17f, -.28f, .05f));
        Transform.Rotation = Quaternion.Look(eyes + held.Forward * far - Transform.Position, held.Up);
    }

    Quaternion Look => Glance == null ? View.Rotation : View.Rotation * Glance.LocalRotation;

    public void Toggle()
    {
        lamp.Enabled = !lamp.Enabled;
        Sounds.PlayAt(Gestures.Switch, Transform.Position);
    }
}
