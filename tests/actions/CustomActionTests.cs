/*
 * Drives the player's custom actions, asked for by name, number, place or conductor, or set off by
 * a blow, and checks which start, which are refused and how they end. The constructor stands a
 * player on the ground. Make builds a timed action whose start event writes its name to story, and
 * Know registers it with the player. Ask requests names and lets time pass, and AssertStory
 * compares story and empties it. A refused request writes nothing, so refusal shows as a missing
 * name.
 */
using static Qorvel.playerActionSystem;

namespace HollowHunt.Tests;

public class CustomActionTests : SceneTest
{
    readonly playerController who = new();
    readonly List<string> story = [];
    playerActionSystem player => who.mainPlayerActionSystem;

    public CustomActionTests()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        Add(PlayerTemplate.Make(who, fromBehind: true));
        Run(.5f);
    }

    actionSystem Make(string name, float seconds = .2f)
    {
        actionSystem action = new()
        {
            actionInfoList = [new() { Name = name, animationDuration = seconds, resumePlayerAfterAction = true, ignoreAnimationTransitionCheck = true }],
            useEventsOnStartEndAction = true
        };
        // Only starts are recorded, so an action cut short still counts once.
        action.eventOnStartAction.AddListener(() => story.Add(name));
        Add(new(name) { action });
        return action;
    }

    /// <summary>
    /// With no choices the info plays one action of its own name; otherwise each choice becomes an
    /// action, taken in list order. The object returned is the one registered, so a test can still
    /// swap its mainActionSystem.
    /// </summary>
    customActionStateInfo Know(string name, params string[] choices)
    {
        customActionStateInfo info = new() { Name = name, categoryName = "Tricks" };
        if (choices.Length == 0) info.mainActionSystem = Make(name);
        else
        {
            info.useRandomActionSystemList = info.followActionsOrder = true;
            info.randomActionSystemList = [.. choices.Select(c => Make(c))];
        }
        player.customActionStateCategoryInfoList[0].actionStateInfoList.Add(info);
        return info;
    }

    void Ask(params string[] names)
    {
        foreach (string name in names)
        {
            // The .3 s wait outlasts Make's default .2 s, so such an action is over before the
            // next request; a longer one is still running.
            player.activateCustomAction(name);
            Run(.3f);
        }
    }

    void AssertStory(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    [Fact]
    public void Names_are_found_in_any_writing_and_choices_come_in_turn()
    {
        Know("Wave Once");
        Know("Dance", "A", "B", "C");
        Ask("wave ONCE", "dance", "dance", "nothing of the kind", "dance", "dance");
        AssertStory("Wave Once, A, B, C, A");
        // Four dances gave A, B, C, A, the unknown name costing no turn. B would be next, and
        // story is empty again, so a B could come only from the lines below.
        player.disableCustomActionByName("DANCE");
        player.activateCustomActionByCategoryName("Tricks");
        Ask("Dance");
        Assert.DoesNotContain("B", story);
    }

    [Fact]
    public void A_number_asks_for_variants_and_refuses_who_has_none()
    {
        var wave = Know("Wave");
        (wave.useCustomActionCategoryIDInfoList, wave.customActionCategoryIDInfoList) =
            (true, [new() { categoryID = 1, mainActionSystem = Make("One") }, new() { categoryID = 2, mainActionSystem = Make("Two") }]);
        Know("Plain");
        Ask("Wave");
        // With 2 set, Wave plays its variant Two, and Plain, which has no variants, is refused.
        // With 3, Wave is refused as well, until it is allowed on any number and plays its main
        // action.
        player.setCurrentCustomActionCategoryID(2);
        Ask("Wave", "Plain");
        player.setCurrentCustomActionCategoryID(3);
        Ask("Wave");
        wave.canBeUsedOnAnyCustomActionCategoryID = true;
        Ask("Wave");
        AssertStory("Wave, Two, Wave");
    }

    [Fact]
    public void An_action_is_stopped_by_its_name_and_no_other_is()
    {
        Know("Sleep").mainActionSystem = Make("Sleep", 5);
        Know("Wave");
        Ask("Sleep");
        player.stopCustomActionIfCurrentlyActive("Wave");
        Assert.True(who.actionActive);
        player.stopCustomActionIfCurrentlyActive("sleep");
        Assert.Equal((false, true), (who.actionActive, who.canMove));
        AssertStory("Sleep");

        Ask("Sleep", "Wave");
        AssertStory("Sleep");
        // No time passes before the check, so the forced action must start within this call.
        player.forceActivateCustomAction("Wave");
        AssertStory("Wave");
        Run(.5f);
        Assert.Equal((false, true), (who.actionActive, who.canMove));
    }

    [Theory]
    [InlineData(0, false, "Wave")]
    [InlineData(170, false, "")]
    [InlineData(170, true, "Wave")]
    public void A_place_starts_the_action_of_those_who_look_along_it_and_stops_it_when_they_leave(float angle, bool orOpposite, string expected)
    {
        Know("Wave").mainActionSystem = Make("Wave", 5);
        // The limit is 30 degrees: an angle of 0 passes and 170 does not, unless the opposite
        // direction counts too, since 180 - 170 = 10.
        customActionSystemTrigger start = new()
        {
            activateActionOnEnter = true, actionToActivateName = "wave", useMinAngleToActivateAction = true, minAngleToActivateAction = 30,
            checkOppositeAngle = orOpposite
        };
        customActionSystemTrigger stop = new() { activateActionOnExit = true, stopActionActive = true, actionToActivateName = "Wave" };
        Add(new("Place") { Angles = new(0, angle, 0), Parts = [start, stop] });
        start.setPlayerOnEnter(who.SceneObject);
        stop.setPlayerOnEnter(who.SceneObject);
        Run(.3f);
        AssertStory(expected);
        Assert.Equal(expected != "", who.actionActive);
        stop.setPlayerOnExit(who.SceneObject);
        Assert.False(who.actionActive);
    }

    [Fact]
    public void All_but_a_few_characters_are_told_to_do_the_same()
    {
        Know("Wave");
        activateActionOnCharactersOnScene conductor = new()
        {
            characterActionInfoList = [new() { Name = "Wave" },
                new() { Name = "Wave", activateAction = true, ignoreCharacters = true, tagsToIgnore = ["enemy"], useMaxDistance = true, maxDistance = 5 }],
        };
        Add(new("Conductor") { conductor });
        // Of three calls only this one may start Wave. The second finds the player's tag ignored,
        // and the third finds the conductor farther off than maxDistance 5.
        conductor.activateActionOnCharacters("Wave");
        Run(.5f);
        conductor.characterActionInfoList[1].tagsToIgnore.Add("Player");
        conductor.activateActionOnCharacters("Wave");
        conductor.characterActionInfoList[1].tagsToIgnore.Clear();
        conductor.Transform.Position = new(0, 0, 9);
        conductor.activateActionOnCharacters("Wave");
        AssertStory("Wave");
    }

    [Fact]
    public void The_same_again_begins_anew_only_by_force_and_not_in_the_air()
    {
        Know("Sleep").mainActionSystem = Make("Sleep", .6f);
        Ask("Sleep", "Sleep");
        AssertStory("Sleep");
        // The plain second request changed nothing. Forced at about .6 s, the action runs its .6 s
        // afresh: still active .5 s later, over after .8 s.
        player.forceActivateCustomAction("Sleep");
        Run(.5f);
        Assert.True(who.actionActive);
        Run(.3f);
        AssertStory("Sleep");
        Assert.Equal((false, true), (who.actionActive, who.canMove));
        who.inputJump();
        Run(.15f);
        player.forceActivateCustomAction("Sleep");
        AssertStory("");
        Assert.True(who.canMove);
    }

    [Theory]
    [InlineData(5, "Stagger", false)]
    [InlineData(40, "Stagger", true)]
    public void Light_blows_are_felt_on_the_way_and_heavy_ones_stop_a_runner(float damage, string state, bool stops)
    {
        who.playerInput.overrideInputValues(0, 1, true);
        Run(1);
        var attacker = Add(new("Attacker") { Position = who.Transform.Position + who.Transform.Forward });
        applyDamage.checkToDamageQorvelCharacterExternally(damage, who.SceneObject, attacker);
        Run(.2f);
        Assert.Equal((true, !stops), (who.actionActive, who.canMove));
        // Both states are looked at because during a blend the new one is still only the next.
        Assert.Equal(stops, who.animator.CurrentState().Id == Animator.Hash(state) || who.animator.NextState().Id == Animator.Hash(state));
        Run(.8f);
        Assert.Equal((false, true), (who.actionActive, who.canMove));
        // The forward input is never withdrawn, so he must run on by himself once the blow is
        // over.
        var at = who.Transform.Position;
        Run(.5f);
        Assert.True(Vector3.Distance(at, who.Transform.Position) > .5f);
    }
}
