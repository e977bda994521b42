/*
 * Hides its user for up to nine seconds at the price of 30 energy. Make joins two halves:
 * playerStealthSystem has the key, the cost and the time limit, and its events call Begin and End
 * on UnseenLook, which changes how he looks and sounds. Meanwhile UnseenLook watches for a shot, a
 * blow or death and then tells the ability to stop, whose event leads back to End.
 */
namespace HollowHunt;

/// <summary>For some seconds nobody notices him, unless he strikes.</summary>
static class Unseen
{
    public static readonly Ability Ability = new("Stealth", new Sigil().Arc(0, -.25f, .75f, 35, 145).Arc(0, .25f, .75f, 215, 325).Dot(0, 0, .2f)
        .Line((-.7f, -.7f), (.7f, .7f)),
        Make)
    {
        Says = "Nobody notices you for a while", Gesture = Clips.TouchTemple
    };

    static playerStealthSystem Make(playerComponentsManager character)
    {
        UnseenLook look = new();
        character.SceneObject.Add(look);
        playerStealthSystem ability = new()
        {
            useInputOnPressDown = true, canUsePressDownInputIfPlayerBusy = true, deactivateAbilityWhenChangeToAnother = false, timeLimit = 9,
            useEnergyOnAbility = true, useEnergyOnPressDown = true, useEnergyOnceOnPressDown = true, energyAmountUsed = 30,
            eventToActivateStealthMode = new() { look.Begin }, eventToDeactivateStealthMode = new() { look.End },
        };
        // Set afterwards, because the two need each other: the ability's events take methods of
        // the look, and the look calls the ability.
        look.ability = ability;
        return ability;
    }

    internal static readonly Sound
        Gone = new("unseen", () => Wave.Noise(.9f, 161).Band(t => 2600 - 2400 * t, 1.5f).Swell(.2f, .6f)
            .With(Wave.Tone(.9f, t => 220 - 90 * t).Swell(.1f, .7f), .3f).Loud(-24).Samples),
        Back = new("seen again", () => Wave.Noise(.6f, 162).Band(t => 400 + 2800 * t, 1.5f).Swell(.35f, .2f).Loud(-25).Samples);
}

/// <summary>Hardly anything is left of him to see, and he hears himself more than others.</summary>
public class UnseenLook : Behaviour
{
    const float Left = .45f;

    public playerStealthSystem ability;

    outlineObjectSystem body;
    playerController who;
    otherPowers powers;
    bool isUnseen;
    float began;

    protected override void OnStart() => (who, powers) = (Get<playerController>(), Get<otherPowers>());

    // whoever fires, strikes or dies is seen
    protected override void OnFrame()
    {
        // A shot counts if it came after the start: with began at 50, one at 49.8 changes nothing
        // and one at 50.1 ends it. Without otherPowers the other two conditions decide.
        if (isUnseen && (who.isDead || who.closeCombatAttackInProcess || powers is { } hand && hand.lastTimeFired > began)) ability.setStealthModeState(false);
    }

    /// <summary>
    /// Sounds.Hushed belongs to no single character, so leaving without End would keep it set.
    /// </summary>
    protected override void OnDisable() => End();

    public void Begin()
    {
        if (isUnseen) return;

        (isUnseen, began) = (true, Time.Now);
        ability.setStealthModeTimeLimit();
        who.setStealthModeActiveState(true);
        if (body == null) SceneObject.Add(body = new());
        body.setTransparencyState(true, Shader.Stippled, Left);
        Sounds.Hushed = true;
        Show(Unseen.Gone);
    }

    public void End()
    {
        if (!isUnseen) return;

        // Cleared before the calls below, so that should one of them lead back to End, the second
        // End does nothing.
        isUnseen = false;
        ability.disableAbilityCurrentActiveFromPressState();
        who.setStealthModeActiveState(false);
        body.setTransparencyState(false, Shader.Stippled, 1);
        Sounds.Hushed = false;
        Show(Unseen.Back);
    }

    void Show(Sound sound)
    {
        Sounds.PlayAt(sound, Transform.Position + Transform.Up);
        Sprays.Fluff.Throw(16, Transform.Position + Transform.Up, Quaternion.Look(Transform.Up));
    }
}
