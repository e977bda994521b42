/*
 * Makes effort cost strength and stops it when the strength is gone. Give builds the staminaSystem
 * with its bar and one named state for each kind of effort, and ties running and jumping to it.
 * Connect runs after that, takes the system from the character and ties in climbing, fighting,
 * cutting and dashing, as far as he has them. From then on events do the work: a state's empty
 * event halts or bars its effort, and for all but climbing the refilled event allows it again.
 */
namespace HollowHunt;

/// <summary>Who runs, climbs, leaps and strikes hard has to rest some time.</summary>
sealed class Stamina : Capability
{
    /// <summary>
    /// These names are the only link between a state in the list and whoever starts it or looks it
    /// up. One that is in no state makes Of return null, and the next use of its events throws.
    /// </summary>
    const string Run = "Run", Climb = "Climb", Jump = "Jump", Strike = "Close Combat", StrikeArmed = "Melee Attack With Grabbed Object",
        Throw = "Throw Grabbed Object", Cut = "Slice Object", Dash = "Dash";

    static readonly Color strength = new(.86f, .8f, .52f);

    public override string Name => "Stamina";

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var who = character.mainPlayerController;
        var panel = LifeBar.Thin(Pane.At(Align.BottomLeft, 44, 32, 360, 6), strength, out var bar);
        CanvasGroup group = new() { TakesPointer = false };
        panel.Add(group);
        player.Add(new SceneObject("Strength") { new Canvas { Order = -1 }, panel });
        // for 12 s of running; who has spent all is out of breath for 4
        staminaSystem own = new()
        {
            staminaAmount = 100, refillStaminaRate = 26, refillStaminaDelayAfterUse = 1, refillStaminaDelayAfterEmpty = .8f,
            waitToStaminaFilledToUseAgain = true,
            closeToEmptyStaminaAmount = 22, regularStaminaColor = strength, closeToEmptyStaminaColor = Look.Ember, enabledAlphaValue = 1,
            useFade = true, fadeSpeed = .8f, circleStaminaSlider = bar, staminaPanel = panel, staminaCanvasGroup = group,
            staminaStateInfoList =
            [
                new()
                {
                    // Two steps when strength runs out: the run under way is ended, and then the
                    // next is barred until all is refilled. Climbing costs half as much, so a full
                    // 100 lasts 25 s, and a jump takes 5 at once.
                    Name = Run, staminaUseRate = 8, eventOnStaminaEmpty = new() { who.forceStopRun, { who.setSprintCanBeUsedState, false } },
                    eventOnStaminaRefilled = new() { { who.setSprintCanBeUsedState, true } },
                },
                new() { Name = Climb, staminaUseRate = 4 }, new() { Name = Jump, staminaAmountToUseOnce = 5 },
                new() { Name = Strike }, new() { Name = StrikeArmed }, new() { Name = Throw }, new() { Name = Cut }, new() { Name = Dash },
            ],
        };
        character.Add(own);
        who.useEventOnSprint = true;
        // Running has a beginning and an end, so its state is switched on and off; a jump is paid
        // for once, by name.
        who.eventOnStartSprint.Add(own.activeStaminaState, Run);
        who.eventOnStopSprint.Add(own.disableStaminaState, Run);
        who.useEventOnJump = true;
        who.eventOnJump.Add(own.useStaminaStateByName, Jump);
    }

    public override void Connect(playerComponentsManager character)
    {
        var own = character.mainStaminaSystem;
        // Other climbing behaviours, or none, fail this test, and then climbing costs nothing.
        if (character.freeClimbSystemBehavior is freeClimbSystem climber)
        {
            climber.eventOnClimbStateActive.Add(own.activeStaminaState, Climb);
            climber.eventOnStopClimbStateActive.Add(own.disableStaminaState, Climb);
            Fingers fingers = new() { climber = climber };
            character.SceneObject.Add(fingers);
            // Nothing is added for the refill: letting go is a single act, and there is no pause
            // to lift.
            Of(Climb).eventOnStaminaEmpty.Add(fingers.Slip);
        }
        if (character.mainCloseCombatSystem is { } fists)
        {
            fists.useStaminaOnAttackEnabled = true;
            LetRest(Of(Strike), fists.setAttackInputPausedForStaminaState);
        }
        if (character.SceneObject.Get<grabbedObjectMeleeAttackSystem>() is { } armed)
        {
            LetRest(Of(StrikeArmed), armed.setAttackInputPausedForStaminaState);
            LetRest(Of(Throw), armed.setThrowObjectInputPausedForStaminaState);
        }
        if (character.SceneObject.Get<cuttingModeSystem>() is { } cuts) LetRest(Of(Cut), cuts.setSliceInputPausedForStaminaState);
        if (character.SceneObject.Get<dashSystem>() is { } steps)
        {
            // The dash is paused by the name of its step and not by a boolean, so LetRest doesn't
            // fit and both events are tied by hand.
            Of(Dash).eventOnStaminaEmpty.Add(steps.pauseByStaminaDashInfoOnThirdPerson, Dashing.Step);
            Of(Dash).eventOnStaminaRefilled.Add(steps.resumeByStaminaDashInfoOnThirdPerson, Dashing.Step);
        }

        staminaSystem.staminaStateInfo Of(string name) => own.staminaStateInfoList.Find(state => state.Name == name);
    }

    /// <summary>
    /// Ties both ends of a pause together: true when strength is gone, false when it is back. With
    /// only the first, the effort would stay barred for good.
    /// </summary>
    static void LetRest(staminaSystem.staminaStateInfo effort, Action<bool> pause)
    {
        effort.eventOnStaminaEmpty.Add(pause, true);
        effort.eventOnStaminaRefilled.Add(pause, false);
    }
}

/// <summary>They hold on to rock as long as there is strength in them; whoever swims or glides isn't let go by that.</summary>
public class Fingers : Behaviour
{
    public freeClimbSystem climber;

    public void Slip()
    {
        // The letting go is asked of the player controller, not of the climber, so without this
        // test it could reach some other behaviour that is active when the strength runs out.
        if (climber.behaviorCurrentlyActive) climber.mainPlayerController.inputLetGo();
    }
}
