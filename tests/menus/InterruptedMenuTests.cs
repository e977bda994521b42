/*
 * Kills a player, with a menu key held or with no page open, and checks that menus and walking
 * work in his next life and that the dead open no page. The constructor builds the yard anew for
 * each case, as xUnit makes a new instance every time, and the tests drive the shared player by
 * simulated keys and frames.
 */
namespace HollowHunt.Tests;

/// <summary>Something happens to a player while one of his menus is open.</summary>
public class InterruptedMenuTests : SceneTest
{
    readonly playerComponentsManager player;

    public InterruptedMenuTests()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new SavedGames(), new Life(), new Powers())) Add(part);
        Run(.6f);
        player = Scenes.Find<playerWeaponsManager>().Get<playerComponentsManager>();
    }

    [Theory, InlineData(KeyCode.I), InlineData(KeyCode.F5), InlineData(KeyCode.LeftAlt)]
    public void Whoever_dies_with_an_open_menu_can_open_and_close_it_and_walk_in_his_next_life(KeyCode menu)
    {
        Devices.Press(menu);
        Run(.5f);
        Assert.Equal(While.Menu, player.Now & While.Menu);
        applyDamage.killCharacter(player.SceneObject, player.SceneObject, Vector3.Forward, player.Transform.Position, player.SceneObject, false);
        Run(1);
        // The key stays down through the death and is released only a second later, so the release
        // cannot be what closed the menu beforehand.
        Devices.Release(menu);
        RunUntil(() => player.mainPlayerController is { isDead: false, canMove: true }, 15);
        Run(1);
        Assert.Equal((default, true), (player.Now & (While.Menu | While.Device), player.mainPauseManager.inGameWindowOpened()));

        Tap(KeyCode.I);
        Run(.5f);
        Assert.Equal(While.Menu, player.Now & While.Menu);
        Tap(KeyCode.I);
        Run(.5f);
        var before = player.Transform.Position;
        Tap(KeyCode.W, 1);
        // The lower bound shows that W moves him again; the upper one turns down a leap to some
        // other place.
        Assert.InRange(Vector3.Distance(before, player.Transform.Position), 1, 9);
    }

    [Fact]
    public void The_dead_open_no_pages()
    {
        player.mainHealth.killCharacter();
        Run(.3f);
        Tap(KeyCode.K);
        Assert.False(player.mainPlayerController.playerMenuActive);
    }
}
