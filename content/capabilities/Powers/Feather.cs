namespace HollowHunt;

/// <summary>Who holds a jump goes higher, and who holds it in the air comes down slowly.</summary>
static class Feather
{
    const float Lasts = 20;

    /// <summary>Seconds that a held jump gains height, metres a second squared by which, and the share of his weight that is left as he comes down.</summary>
    const float Rises = .4f, Lifts = 5, Weighs = .5f;

    public static readonly Ability Ability = new("Feather", new Sigil().Line((-.6f, -.75f), (.1f, .2f)).Arc(-.05f, .25f, .55f, -40, 110)
        .Line((-.3f, -.3f), (.3f, -.2f)).Line((-.05f, .05f), (.45f, .2f)), Make)
    {
        Says = "Hold your jumps: they go higher and end softly", Gesture = Clips.PressOut
    };

    static customAbilitySystem Make(playerComponentsManager character)
    {
        FeatherLegs legs = new();
        character.SceneObject.Add(legs);
        var who = character.mainPlayerController;
        (who.addJumpForceDuration, who.jumpForceAmontWhileButtonPressed) = (Rises, Lifts);
        who.slowDownGravityMultiplier = Weighs;
        return new()
        {
            useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { { legs.Change, true } },
            useEnergyOnAbility = true, useEnergyOnPressDown = true, energyAmountUsed = 20,
            useTimeLimit = true, timeLimit = Lasts, useTimeLimitOnPressDown = true, useLimitWhenAbilityCurrentActiveFromPress = true,
            avoidAbilityInputWhileLimitActive = true, resetAbilityCurrentlyActiveFromPressStateOnTimeLimit = true,
            eventOnTimeLimitAfter = new() { { legs.Change, false } }, eventToDeactivateAbility = new() { { legs.Change, false } },
        };
    }
}

/// <summary>Light as long as somebody has made them so.</summary>
public class FeatherLegs : Behaviour
{
    static readonly Spray down = Glints.Motes("Down", new(.8f, .9f, 1.2f, .7f), speed: .5f, life: 1.2f, size: .035f, rise: -.03f);

    playerController who;
    float next;

    protected override void OnStart() => who = Get<playerController>();

    public void Change(bool state)
    {
        who ??= Get<playerController>();
        who.addJumpForceWhileButtonPressed = state;
        if (!state) who.inputStopSlowDownFall();
        who.setHoldJumpSlowDownFallEnabledState(state);
    }

    protected override void OnFrame()
    {
        if (!who.slowingFall || Time.Now < next) return;

        next = Time.Now + .08f;
        down.Throw(1, Transform.Position + Transform.Up * .2f, Transform.Rotation);
    }
}
