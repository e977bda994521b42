/*
 * Tests the movements themselves, on bodies of different proportions. Slide follows the balls of
 * the feet through a clip and measures how far a standing foot strays from where it was set down.
 * Two tests measure the same through an Animator with root motion, once between two gaits and once
 * while setting out from a stand. The last walks through the public clips and the monsters' kills,
 * looking for bones that sink into the ground, fly off or jump.
 */
using System.Reflection;

namespace HollowHunt.Tests;

public class ClipTests
{
    static readonly Skeleton[] bodies =
    [
        Skeleton.Human,
        new(new() { UpperArm = .42f, LowerArm = .42f, Fingers = .2f, Neck = .14f, UpperLeg = .48f, LowerLeg = .5f }),
        new(new() { Size = 1.25f, UpperArm = .38f, LowerArm = .36f, ShoulderWidth = .6f, UpperLeg = .36f, LowerLeg = .36f, Torso = .62f }),
    ];

    public static TheoryData<string> Gaits => ["Walk", "Run", "StrafeRight", "WalkBack", "TurnLeft", "CrouchWalk", "Stalk", "Lurch", "Crawl", "Trudge"];

    /// <summary>
    /// The names are those of public fields of Clips. A Gait is turned into a Clip by the typed arm
    /// of the switch; a cast from object alone wouldn't apply a conversion operator.
    /// </summary>
    static Clip Find(string name) => typeof(Clips).GetField(name).GetValue(null) switch { Gait gait => gait, var clip => (Clip)clip };

    /// <summary>How far the ball of a standing foot gets from where it was set down, while the body goes on.</summary>
    static float Slide(Skeleton body, float length, Func<float, (Pose, Way)> at)
    {
        Figure figure = new(body);
        float most = 0;
        for (int foot = 0; foot < 2; foot++)
        {
            Vector3? down = null;
            for (float time = 0; time < length; time += .01f)
            {
                var (pose, way) = at(time);
                figure.Take(pose);
                // This counts on the right toes following directly after the left ones in Bone.
                var ball = figure.Positions[(int)Bone.LeftToes + foot];
                bool stands = ball.Y < body.Position(Bone.LeftToes).Y + .002f;
                // The way is measured in strides of the body. The ball is divided by the stride to
                // be joined with it, and the result is multiplied back into metres.
                var place = way.Then(new(ball / body.Stride)).Place * body.Stride;
                if (!stands) down = null;
                else most = MathF.Max(most, Vector3.Distance(place, down ??= place));
            }
        }
        return most;
    }

    [Theory, MemberData(nameof(Gaits))]
    public void A_standing_foot_stays_where_it_is(string name)
    {
        var clip = Find(name);
        // Two rounds take in the seam where the clip starts again.
        foreach (var body in bodies) Assert.InRange(Slide(body, clip.Length * 2, t => (clip.At(t), clip.Between(0, t / clip.Length))), 0, .01f);
    }

    [Theory, InlineData("Forward", .3f, 1), InlineData("Vertical Strafe", -.75f, -1)]
    public void Feet_stay_put_between_a_walk_and_a_run_too(string parameter, float value, int ahead)
    {
        Animator animator = new() { Machine = Survivor.Creature.States, ApplyRootMotion = true };
        Scenes.Current.Add(new SceneObject("Body") { animator });
        animator.SetFloat(parameter, value);
        animator.SetFloat("Movement Speed", 2);
        animator.SetBool("Strafe Mode Active", ahead < 0);
        // The first .6 s let the animator settle into the gait and aren't measured.
        for (int i = 0; i < 60; i++) animator.Advance(.01f);
        var toes = animator.GetBone(Bone.LeftToes);
        Vector3? down = null;
        float most = 0;
        for (int i = 0; i < 300; i++)
        {
            animator.Advance(.01f);
            if (toes.Position.Y > Skeleton.Human.Position(Bone.LeftToes).Y + .002f) down = null;
            else most = MathF.Max(most, Vector3.Distance(toes.Position, down ??= toes.Position));
        }

        // Without this a body that stayed where it was would pass, since its feet don't slide
        // either.
        Assert.True(animator.Transform.Position.Z * ahead > 1.5f);
        Assert.InRange(most, 0, .01f);
    }

    [Theory, InlineData("Forward", .5f), InlineData("Vertical Strafe", -1), InlineData("Horizontal Strafe", 1), InlineData("Horizontal Strafe", -1)]
    public void Whoever_sets_out_begins_with_a_step_and_doesnt_slide(string parameter, float value)
    {
        List<float> slides = [];
        // The different times spent standing make the start fall into different moments of the
        // idle pose.
        foreach (float stood in (float[])[.2f, .45f, .7f, .95f])
        {
            Animator animator = new() { Machine = Survivor.Creature.States, ApplyRootMotion = true };
            Scenes.Current.Add(new SceneObject("Body") { animator });
            animator.SetBool("Strafe Mode Active", parameter != "Forward");
            for (float passed = 0; passed < stood + .4f; passed += .01f) animator.Advance(.01f);
            Bone[] feet = [Bone.LeftToes, Bone.RightToes];
            // Both feet count as set down from the start, so a slide before the first step is
            // measured as well.
            var down = feet.Select(foot => (Vector3?)animator.GetBone(foot).Position).ToArray();
            float most = 0;
            for (int i = 0; i < 80; i++)
            {
                // The parameter rises from 0 to its full value over eight frames, as an input
                // would, instead of jumping there.
                animator.SetFloat(parameter, value * MathF.Min(1, i / 8f));
                animator.Advance(.01f);
                for (int foot = 0; foot < 2; foot++)
                {
                    var place = animator.GetBone(feet[foot]).Position;
                    if (place.Y > Skeleton.Human.Position(feet[foot]).Y + .004f) down[foot] = null;
                    else most = MathF.Max(most, Vector3.Distance(place, down[foot] ??= place));
                }
            }
            slides.Add(most);
        }
        Assert.True(slides.Max() < .07f, string.Join(", ", slides.Select(far => $"{far:0.000}")));
    }

    [Fact]
    public void No_movement_leads_any_body_through_the_ground_or_jumps_where_it_begins_anew()
    {
        List<string> faults = [];
        // The as operator uses no conversion operators, so a field that isn't itself a Clip gives
        // null and is skipped below.
        var clips = typeof(Clips).GetFields(BindingFlags.Static | BindingFlags.Public).Select(field => (field.Name, field.GetValue(null) as Clip, bodies));
        // each kills in its own rhythm
        var kills = Bestiary.Monsters.SelectMany(who => who.Kills.Select(kill => (who.Name + " " + kill.State, kill.Clip(who.Rhythm), new[] { who.Skeleton })));
        foreach (var (name, clip, bodies) in clips.Concat(kills))
        {
            if (clip == null) continue;

            foreach (var body in bodies)
            {
                Figure figure = new(body);
                Vector3[] before = null;
                // Half a round more than the clip's length shows how it begins anew.
                for (float time = 0; time <= clip.Length * 1.5f; time += 1 / 60f)
                {
                    figure.Take(clip.At(time));
                    foreach (var bone in Skeleton.ParentsFirst)
                    {
                        var at = figure.Positions[(int)bone];
                        // Written with a negation so that NaN, for which every such comparison is
                        // false, counts as a fault too.
                        if (!(at.Length() < 5)) faults.Add($"{name}: {bone} is at {at}");
                        if (at.Y < -.05f) faults.Add($"{name}: {bone} is {-at.Y:F2} m deep at {time:F2} s on {body.Proportions.Size}");
                        if (before != null && Vector3.Distance(at, before[(int)bone]) > (bone is Bone.LeftLowerLeg or Bone.RightLowerLeg ? .3f : .6f))
                            faults.Add($"{name}: {bone} jumps at {time:F2} s");
                    }
                    // A copy, because the figure is posed again for the next moment and the
                    // comparison needs the old places.
                    before = [.. figure.Positions];
                }
            }
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults) + $"\n{faults.Count} in all");
    }
}
