/*
 * Ties two things together with a visible thread and lets a force draw them to each other. The
 * setup gives the character a joinObjectsPower, which picks, remembers and pulls the things, and a
 * Binder, which aims through Reaching and draws. Binder keeps no state of the bond: each frame it
 * reads FirstPlace, SecondPlace and joinObjects, and sets thread, hum and motes by them.
 */
namespace HollowHunt;

/// <summary>First one thing, then another: a thread pulls them together.</summary>
static class Bond
{
    static readonly Color gold = new(2.2f, 1.5f, .35f);

    public static readonly Power Power = new("Bond", new Sigil().Dot(-.6f, -.3f, .17f).Dot(.6f, .3f, .17f)
        .Line((-.35f, -.17f), (-.1f, .12f), (.1f, -.12f), (.35f, .17f)), static (character, power) =>
    {
        joinObjectsPower joins = new()
        {
            layer = Firearm.Targets, impactParticles = Knot, joinObjectsForce = 32, timeToRemoveJoin = 4, extraForceOnVehicles = .6f,
            mainCameraTransform = character.mainPlayerCamera.lookTransform, playerGameObject = character.SceneObject,
        };
        character.Add(joins);
        LineRenderer thread = new() { Material = new(Shader.Glowing) { Color = gold }, StartWidth = .016f, EndWidth = .016f };
        SoundSource hum = new() { Sound = Forces.Held, Loop = true, Volume = .7f, NearDistance = 3, FarDistance = 30 };
        // Thread and hum get an object of their own, because OnFrame moves the hum about and must
        // not move the character with it.
        character.SceneObject.Add(new SceneObject("Thread") { thread, hum });
        Reaching.Give(character, power, new Binder { joins = joins, thread = thread, hum = hum }, gold, 6);
    }) { Says = "Use it on one thing, then on another: they fly together" };

    /// <summary>
    /// Reads gold while it is being set, so it has to stay below it.
    /// </summary>
    static readonly SceneObject Knot = new("Knot") { Glints.Ball(gold, .05f), new Light { Color = new(1, .75f, .3f), Intensity = 2.5f, Range = 2.5f } };

    internal static readonly Spray Motes = Glints.Motes("Golden motes", gold * .6f, speed: 1.5f, size: .025f);
    internal static readonly Sound Tied = new("tied", 2, i => Wave.Tone(.6f, i == 0 ? 294 : 440, Wave.Triangle).Struck(.4f)
        .With(Wave.Noise(.6f, 221 + i).Band(2600, 4).Struck(.04f), .7f)
        .Loud(-21).Samples);
}

/// <summary>Draws the thread: from the hand to the first thing, and then between both.</summary>
public class Binder : Reaching
{
    const int Points = 24;
    const float Strays = .06f;

    public joinObjectsPower joins;
    public LineRenderer thread;
    public SoundSource hum;

    /// <summary>
    /// Filled anew each frame, which saves allocating an array every time.
    /// </summary>
    readonly Vector3[] line = new Vector3[Points];

    /// <summary>
    /// While two things fly together there is no target, so no third one can be picked.
    /// </summary>
    protected override SceneObject Target() => joins.joinObjects ? null : joins.Target(out _);

    protected override void Use(SceneObject target)
    {
        joins.activatePower();
        Sounds.PlayAt(Bond.Tied, target.Transform.Position, nearDistance: 3);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // whoever thinks of something else lets go of the thread
        if (!joins.joinObjects && joins.FirstPlace is not null && (!powers.powersModeActive || powers.currentPowerName != power)) joins.removeObjectsjoin();

        thread.Enabled = joins.FirstPlace is not null;
        // Acts on a change only; calling Play in each frame would keep starting the hum again.
        if (joins.joinObjects != hum.IsPlaying)
        {
            if (joins.joinObjects) hum.Play();
            else hum.Stop();
        }
        if (joins.FirstPlace is not { } from) return;

        // Until there is a second thing, the thread ends at the hand.
        var to = joins.SecondPlace ?? Hand;
        if (joins.joinObjects) hum.Transform.Position = (from + to) / 2;
        var way = (to - from).Normalized;
        var (aside, up) = (Vector3.Cross(way, Vector3.UnitY).Normalized, Vector3.UnitY);
        for (int i = 0; i < Points; i++)
        {
            // Share runs from 0 to 1 over 24 points, and 23f keeps the division from being a
            // whole-number one. The sine is 0 at both ends, so the thread meets them exactly, and
            // strays by .06 in the middle. Along its length it winds by 11 radians, about 1.75
            // turns.
            float share = i / (Points - 1f), turn = Time.Now * 14 + share * 11, off = MathF.Sin(share * MathF.PI) * Strays;
            line[i] = Vector3.Lerp(from, to, share) + (aside * MathF.Cos(turn) + up * MathF.Sin(turn)) * off;
        }
        thread.Points = line;
        // One mote per frame, somewhere along the straight line between the two.
        if (joins.joinObjects) Bond.Motes.Throw(1, Vector3.Lerp(from, to, Chance.Share), Quaternion.Identity);
    }
}
