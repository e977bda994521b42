/*
 * Checks Qorvel_PoolingSystem, which hands out copies of a template and takes them back for later
 * use. The number in a copy's name counts the copies made so far, so the tests can tell a new copy
 * from one that is used again.
 */
namespace HollowHunt.Tests;

public class PoolingTests : SceneTest
{
    readonly SceneObject shell = new("Shell");

    SceneObject Spawn() => Qorvel_PoolingSystem.Spawn(shell, Vector3.One, Quaternion.Identity);

    [Fact]
    public void What_came_back_last_goes_out_first_and_only_once()
    {
        SceneObject[] shells = [Spawn(), Spawn(), Spawn()];
        Assert.Equal(["Shell (1)", "Shell (2)", "Shell (3)"], shells.Select(s => s.Name));

        // The last one is given back twice and may be stored just once. So 2 goes out, then 0, and
        // then a fourth has to be made.
        foreach (var used in (int[])[0, 2, 2]) Qorvel_PoolingSystem.Despawn(shells[used]);
        Assert.False(shells[2].Active);
        // Moved while it rests, to show that Spawn places it anew.
        shells[2].Transform.Position = default;

        Assert.Same(shells[2], Spawn());
        Assert.Equal((true, Vector3.One), (shells[2].Active, shells[2].Transform.Position));
        Assert.Same(shells[0], Spawn());
        Assert.Equal("Shell (4)", Spawn().Name);
    }

    [Fact]
    public void A_filled_pool_makes_nothing_until_its_copies_go_with_their_scene()
    {
        // The second entry has no template and must do no harm.
        Add(new("Pool") { new Qorvel_SimplePoolPreloadSystem { poolObjectPreloadInfoList = { new() { prefabObject = shell, objectAmount = 5 }, new() } } });
        RunFrame();
        // All five were made in advance, and the last one made goes out first.
        Assert.Equal("Shell (5)", Spawn().Name);

        Scenes.BuildList.Add(new("Next", () => []));
        Scenes.Load(0);
        RunFrame();
        // The stored copies went with the old scene, so a new one is made, and the count goes on
        // from 5.
        Assert.Equal("Shell (6)", Spawn().Name);
    }

    [Fact]
    public void What_belongs_to_no_pool_is_destroyed_even_while_the_game_stands_still()
    {
        var stray = Add(new("Stray"));
        Time.SetPace(this, 0);
        // A clone of a pooled copy is not known to the pool itself.
        var copy = Spawn().Clone(default, Quaternion.Identity);
        Qorvel_PoolingSystem.Despawn(stray);
        Qorvel_PoolingSystem.Despawn(copy);
        RunFrame();
        // Pace 0 stops the game's time, so the removal can't depend on a delay in it.
        Assert.True(stray.IsDestroyed && copy.IsDestroyed);
        Assert.Null(Qorvel_PoolingSystem.Spawn(null, default, default));
    }
}
