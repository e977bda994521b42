/*
 * Exercises the effects that Effects keeps in static fields: what they throw out, how their
 * objects are reused, whether volleys settle to no allocation, and how far a blast reaches.
 */
namespace HollowHunt.Tests;

public class EffectTests : SceneTest
{
    /// <summary>
    /// Reflection finds the public SceneObject fields, so a new effect is tested without a change
    /// here. The field must be static, because its value is read with a null instance.
    /// </summary>
    public static TheoryData<string> Names => [.. typeof(Effects).GetFields().Where(f => f.FieldType == typeof(SceneObject)).Select(f => f.Name)];

    [Theory, MemberData(nameof(Names))]
    public void An_effect_throws_something_out_and_goes_back_to_where_it_came_from(string name)
    {
        var effect = (SceneObject)typeof(Effects).GetField(name).GetValue(null);
        var shown = Effects.Show(effect, new(0, 2, 0), Vector3.UnitY);
        RunFrame();
        Assert.Contains(shown.Get<Burst>().Puffs, puff => puff.Spray.Count > 0);

        Run(1);
        Assert.Equal(name == nameof(Effects.Fire), shown.Active);
        // An effect that has ended is handed out again, so the next call returns the same object.
        if (name != nameof(Effects.Fire)) Assert.Same(shown, Effects.Show(effect, Vector3.Zero, Vector3.UnitY));
    }

    [Fact]
    public void Many_at_once_allocate_nothing_and_never_outgrow_their_cloud()
    {
        Add(new SceneObject("Floor") { Position = new(0, -1, 0), Parts = [new BoxCollider { Size = new(50, 1, 50) }] });
        void Volley()
        {
            for (int i = 0; i < 40; i++) Effects.Show(i % 2 == 0 ? Effects.HitMetal : Effects.HitConcrete, new(i * .3f, 1, 0), Vector3.UnitY);
            Run(.2f);
        }
        // Eight volleys, 320 effects, come before the measuring so that growth is behind them.
        for (int i = 0; i < 8; i++) Volley();

        // A list may grow once more, where chance throws more than ever before.
        Assert.Contains(Enumerable.Range(0, 9), _ =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            Volley();
            return GC.GetAllocatedBytesForCurrentThread() == before;
        });
        Assert.InRange(Sprays.Sparks.Count, 50, 400);
    }

    [Fact]
    public void A_blast_pushes_away_what_is_loose_around_it_and_nothing_farther_off()
    {
        SceneObject Box(float x) =>
            Add(new SceneObject("Box") { Position = new(x, .5f, 0), Parts = [new Body { Mass = 5, UseGravity = false }, new BoxCollider()] });
        SceneObject near = Box(2), far = Box(20);

        // With radius 6 the box at 2 is inside and the one at 20 outside; without gravity, neither
        // falls.
        Effects.Blast(Vector3.Zero, radius: 6, push: 9);
        Run(.1f);

        Assert.True(near.Get<Body>().Velocity.X > 2);
        Assert.Equal(0, far.Get<Body>().Velocity.Length());
    }
}
