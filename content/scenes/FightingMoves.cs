/*
 * Lays clips out as a wall of frozen bodies for an orthographic camera. Build gives each clip two
 * rows, side view above front view, and spreads its moments from left to right. Still makes each
 * body, with a one-state animator whose clip holds a single pose.
 */
using Engine;

namespace HollowHunt;

/// <summary>Movements moment by moment, each from its side and from the front; the ground is red where the blow hurts.</summary>
public static class FightingMoves
{
    public static readonly SceneRecipe Recipe = new("Fighting moves", () => Build([.. Blow.Fists.Select(b => b.Clip), Clips.GuardIdle]));

    const int Moments = 12;
    const float Apart = 1.25f, Row = 2.1f;

    static readonly Material ground = new() { Color = new(.4f, .42f, .44f) };

    static IEnumerable<SceneObject> Build(Clip[] clips)
    {
        yield return new("Air") { new Atmosphere { AmbientAbove = new(.5f, .53f, .57f), AmbientAround = new(.42f, .44f, .47f), AmbientBelow = new(.25f, .25f, .25f), SkyTop = new(.5f, .53f, .56f), SkyHorizon = new(.5f, .53f, .56f) } };
        yield return new("Sun") { Angles = new(42, 30, 0), Parts = [new Light { Kind = LightKind.Directional, Color = new(1, .93f, .82f), Intensity = .9f }] };
        for (int i = 0; i < clips.Length; i++)
            foreach (bool front in new[] { false, true })
                for (int moment = 0; moment < Moments; moment++)
                {
                    // Runs from 0 to 1 with both ends included: moment 0 gives 0 and moment 11
                    // gives 11 / 11. The float divisor prevents whole-number division.
                    float share = moment / (Moments - 1f);
                    var clip = clips[i];
                    // Columns are centred on x = 0, from -6.875 to 6.875. Rows go downwards, so
                    // the front view of clip 1 is row 3, at y = -6.3.
                    Vector3 at = new((moment - (Moments - 1) / 2f) * Apart, -(i * 2 + (front ? 1 : 0)) * Row, 0);
                    yield return new("Ground") { Position = at - new Vector3(0, .03f, 0), Scale = new(Apart * .94f, .06f, 1.6f), Parts = [new MeshRenderer { Mesh = Stage.Block, Material = ground }] };
                    yield return new(clip.Name) { Position = at, Angles = new(0, front ? 180 : 90, 0), Parts = [Still(clip, share)] };
                }
        yield return new("Eyes") { Position = new(0, -.1f, -30), Tag = "MainCamera", Parts = [new Camera { Orthographic = true, OrthographicSize = Row }, new SoundListener()] };
    }

    static SceneObject Still(Clip clip, float share)
    {
        SkinnedMeshRenderer skin = new() { Meshes = Survivor.Creature.Meshes, Skeleton = Survivor.Creature.Skeleton, Material = Skin.Material };
        // Ignores the time it is given, so the pose stands however long the animator runs. At gets
        // a time, hence share times length, while Between below gets the bare share.
        Clip still = new("Still", 1, true, _ => clip.At(share * clip.Length));
        return new("Body") { Position = clip.Between(0, share).Place, Parts = [new Animator { Skeleton = Survivor.Creature.Skeleton, Machine = new() { Layers = [new("Base") { States = [new("Only", still)] }] } }, new SceneObject("Skin") { skin }] };
    }
}
