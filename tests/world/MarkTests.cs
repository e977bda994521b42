/*
 * Tests the marks that hits leave, through the static calls of decalManager. The constructor gives
 * the manager three kinds of surface and puts it into the scene with a gun, then runs a frame
 * before anything is shot. Tests build a surface with Wall, fire with Shoot and read the result
 * from Marks; two others check terrain textures and timed removal.
 */
namespace HollowHunt.Tests;

public class MarkTests : SceneTest
{
    readonly SceneObject mark = new("Mark") { new fadeObject() }, dust = new("Dust");
    readonly decalManager manager = new();
    readonly SceneObject gun;

    public MarkTests()
    {
        // Shoot names a kind by its place in this list: 0 leaves a mark, 1 has its decal switched
        // off, 2 answers for terrain texture 1.
        manager.impactListInfo.Add(new() { name = "Wood", scorch = mark, impactParticles = dust });
        manager.impactListInfo.Add(new() { name = "Silent", scorch = mark, decalEnabled = false });
        manager.impactListInfo.Add(new() { name = "Grass", scorch = mark, checkTerrain = true, terrainTextureIndex = 1 });
        Add(new SceneObject("Manager") { manager });
        gun = Add(new SceneObject("Bullet") { Position = new(0, 1, -.5f) });
        RunFrame();
    }

    SceneObject Wall(Vector3 size, params Component[] parts)
    {
        SceneObject wall = new("Wall") { Position = new(0, 1, 0), Scale = size };
        foreach (var part in parts) wall.Add(part);
        wall.Add(new BoxCollider());
        return Add(wall);
    }

    bool Shoot(int kind, SceneObject at, bool pooled = false) => decalManager.setImpactDecal(kind, gun.Transform, at, 2, Layers.Everything, true, pooled);

    /// <summary>
    /// Searches at any depth, because a mark may hang below what was hit. The template is not in
    /// the scene and so is not counted.
    /// </summary>
    static SceneObject[] Marks => [.. Scenes.Current.Roots.SelectMany(root => root.GetAllBelow<fadeObject>()).Select(fade => fade.SceneObject)];

    [Fact]
    public void A_mark_lies_on_what_was_hit_moves_with_it_and_keeps_its_size_however_that_is_stretched()
    {
        var door = Wall(new(2, 3, .2f), new Body { IsKinematic = true });

        Assert.True(Shoot(0, door));

        var made = Assert.Single(Marks);
        // The wall is .2 thick around z 0, so its face is at -.1 and the mark lies .03 before it.
        Assert.True(Vector3.Distance(made.Transform.Position, new(0, 1, -.13f)) < .01f);
        Assert.True(Vector3.Dot(made.Transform.Up, -Vector3.UnitZ) > .99f);
        // One unit along the mark's own axes must be one unit in the world, although the door is
        // scaled by 2, 3 and .2.
        Assert.Equal(1, Vector3.Distance(made.Transform.ToWorldPoint(Vector3.UnitZ), made.Transform.Position), .01f);
        Assert.Equal(1, Vector3.Distance(made.Transform.ToWorldPoint(Vector3.UnitX), made.Transform.Position), .01f);

        door.Transform.Position += new Vector3(5, 0, 0);
        Assert.Equal(5, made.Transform.Position.X, .01f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_oldest_mark_goes_when_there_are_too_many(bool pooled)
    {
        manager.maxAmountOfMarks = 3;
        var wall = Wall(new(8, 3, .2f));
        for (int i = 0; i < 5; i++)
        {
            gun.Transform.Position = new(i * .5f, 1, -.5f);
            Shoot(0, wall, pooled);
        }
        RunFrame();

        // Shots land at 0, .5, 1, 1.5 and 2; a limit of 3 keeps the last three.
        Assert.Equal([1, 1.5f, 2], Marks.Select(made => made.Transform.Position.X).Order());
    }

    [Fact]
    public void Whoever_shoots_shows_the_hit_himself_where_the_surface_has_no_answer()
    {
        var wall = Wall(new(2, 2, .2f), new decalTypeInformation { impactDecalIndex = 1 });
        Assert.Equal(1, decalManager.checkIfHasDecalImpact(wall));
        // No kind, a kind without decal, and a number past the end of the list of three.
        foreach (int kind in (int[])[-1, 1, 3]) Assert.False(Shoot(kind, wall));

        manager.disableFullDecallSystem = true;
        Assert.False(Shoot(0, wall));
        Assert.Empty(Marks);
    }

    [Fact]
    public void Ground_answers_as_what_grows_there_also_at_its_far_edge()
    {
        // The second index runs along Z: the first layer outweighs the other at the near side, 1
        // to 0, and the second at the far side, .8 to .2.
        Terrain ground = new() { Size = new(10, 10), Layers = [new float[,] { { 1, .2f }, { 1, .2f } }, new float[,] { { 0, .8f }, { 0, .8f } }] };
        var field = Wall(new(20, 20, .2f), ground);
        ground.Transform.Position = new(0, 1, 0);

        // -2 stands for terrain, where the texture under the hit decides. Near the origin that is
        // 0, which no kind claims; at Z 10 it is 1, the grass.
        Assert.Equal(-2, decalManager.checkIfHasDecalImpact(field));
        Assert.Equal(0, decalManager.GetMainTexture(new(0, 0, 2), ground));
        Assert.Equal(1, decalManager.GetMainTexture(new(10, 0, 10), ground));
        Assert.False(Shoot(-2, field));
        gun.Transform.Position = new(0, 1, 10);
        Assert.True(Shoot(-2, field));
    }

    [Fact]
    public void Marks_fade_and_what_has_its_time_goes_even_if_it_was_switched_off_before()
    {
        fadeObject fade = new() { meshRenderer = new MeshRenderer { Material = new() { Color = new(1, 1, 1, .5f) } } };
        var stain = Add(new SceneObject("Stain") { fade, fade.meshRenderer });
        fade.activeVanish(1);
        Run(.25f);
        // Alpha starts at .5 and falls by about 1 per unit of time, so .25 is left here and
        // nothing well before the next check.
        Assert.InRange(fade.meshRenderer.Material.Color.A, .2f, .3f);
        Run(.4f);
        Assert.True(stain == null);

        var shell = Add(new SceneObject("Shell") { new destroyGameObject { timer = 5 } });
        RunFrame();
        // Switched off long before its timer of 5 is up, it must go at once, not wait.
        shell.Active = false;
        RunFrame();
        Assert.True(shell == null);
    }
}
