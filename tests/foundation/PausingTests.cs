/*
 * Checks that pauses of characters have a priority and that a pause of the monsters is kept apart
 * from a pause of everybody. The constructor puts a player and a monster into a new scene for each
 * test, and IsFrozen tells from the animation speed override whether one stands still.
 */
namespace HollowHunt.Tests;

public class PausingTests : SceneTest
{
    readonly playerController player, monster;

    public PausingTests()
    {
        player = Add(KitCharacter.Make("Ada")).GetBelow<playerController>();
        monster = Add(KitCharacter.Make("Monster", usedByAI: true)).GetBelow<playerController>();
    }

    static bool IsFrozen(playerController character) => character.overrideAnimationSpeedActive;

    [Fact]
    public void A_pause_holds_until_something_as_important_ends_it()
    {
        Qorvel_Utils.pauseOrResumeAIOnScene(true, 2);
        Assert.Equal((false, true, 0), (IsFrozen(player), IsFrozen(monster), monster.animSpeedMultiplier));

        // 1 is less than the 2 that paused it, so the monster stays frozen.
        Qorvel_Utils.pauseOrResumeAIOnScene(false, 1);
        Assert.True(IsFrozen(monster));

        Qorvel_Utils.pauseOrResumeAIOnScene(false, 2);
        // An equal priority is enough, and it sets the stored one back to 0, so that a later weak
        // pause counts again.
        Assert.Equal((false, 0), (IsFrozen(monster), monster.pauseCharacterPriority));
    }

    [Fact]
    public void When_everybody_may_go_on_a_monster_that_waits_for_the_start_still_waits()
    {
        // This earlier pause is the monster's own. Letting everybody go on ends the common pause
        // and must leave this one.
        Qorvel_Utils.pauseOrResumeAIOnScene(true, 1);
        Qorvel_Utils.pauseOrResumeAllCharactersScene(true);
        Assert.True(IsFrozen(player));

        Qorvel_Utils.pauseOrResumeAllCharactersScene(false);
        Assert.Equal((false, true), (IsFrozen(player), IsFrozen(monster)));
    }
}
