/*
 * Lets a fast flight or fall be heard and seen. Each frame turns the speed in the air into a share
 * between Slow and Fast, and that share drives the volume and pitch of a looping rush and the
 * number of streaks thrown. On the ground, swimming, driving or dead the share is nothing, so the
 * sound fades and no new streaks come.
 */
namespace HollowHunt;

/// <summary>The air that somebody flies or falls through: it rushes in his ears, and tears past him.</summary>
public class Airstream : Behaviour
{
    /// <summary>Metres a second from which on it is heard, and at which it roars.</summary>
    const float Slow = 7, Fast = 34;

    static readonly Sound rush = new("airstream", () => Wave.Noise(7, 5).Band(t => 520 + 160 * MathF.Sin(t * 1.8f) + 90 * MathF.Sin(t * 5.1f), .8f)
        .With(Wave.Noise(7, 8).Band(1900, 1.2f).Shape(t => .5f + .5f * MathF.Sin(t * 3.3f)), .35f)
        .With(Wave.Noise(7, 9).Low(110).Shape(t => .6f + .4f * MathF.Sin(t * 11)), .5f).Seamless(.8f).Loud(-17).Samples);

    static readonly Spray streaks = new("Airstream", () => new()
    {
        Material = new(Shader.Glowing) { Color = new(.75f, .8f, .85f) }, Sudden = true, Most = 90, Life = .5f, Speed = 0, Area = new(5, 5, 2), Size = .007f,
        EndSize = .007f, Stretch = .25f, Spread = .5f, Color = new(1, 1, 1, .3f), EndColor = new(1, 1, 1, 0),
    });

    public playerController who;

    readonly SoundSource heard = new() { Sound = rush, Loop = true, Volume = 0, Spatial = 0, Group = SoundGroup.Effects };
    float due;

    protected override void OnCreate()
    {
        SceneObject.Add(new SceneObject("Airstream") { heard });
        // The sound is made ahead in the background, and only where something is drawn.
        if (Drawing.Painter != null) Background.Prepare(rush.Prepare);
    }

    protected override void OnFrame()
    {
        bool flies = !who.playerOnGround && !who.swimModeActive && !who.driving && !who.isDead;
        float speed = flies ? who.mainRigidbody.Velocity.Length() : 0, share = Maths.Share(Slow, Fast, speed);
        // It swells at 1.2 a second but dies away at 5, so a landing cuts it off quickly. Halfway,
        // at 20.5, it aims for about .64.
        heard.Volume = Maths.MoveTowards(heard.Volume, MathF.Sqrt(share) * .9f, Time.FrameTime * (share > 0 ? 1.2f : 5));
        heard.Pitch = .8f + .5f * share;
        // Starts or stops only when sound and volume disagree, not anew each frame.
        if (heard.Volume > 0 != heard.IsPlaying)
        {
            if (heard.IsPlaying) heard.Stop();
            else heard.Play();
        }

        // Gathers fractions of streaks, as 70 a second at full share is seldom a whole number in a
        // frame.
        due += Time.FrameTime * 70 * share;
        if (due < 1) return;

        var ahead = who.mainRigidbody.Velocity;
        streaks.Throw((int)due, (Camera.Main?.Transform.Position ?? who.Transform.Position) + ahead * .35f, Quaternion.Look(ahead.Normalized), ahead * .1f);
        // Keeps the fraction: of 2.4, two are thrown and .4 waits.
        due %= 1;
    }
}
