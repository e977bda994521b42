/*
 * Gives a character the power to pull a weapon out of another's hands. Make builds the stealing
 * component and a Pickpocket, and wires the two to each other: the ability's key runs Try, Try
 * starts the theft, and the theft's own event runs Succeed. The flag that Succeed sets tells Try
 * whether to refuse, so the event has to come before activateStealFromCharacter returns.
 */
namespace HollowHunt;

/// <summary>Somebody's weapon is in one's own hands.</summary>
static class Thieving
{
    public static readonly Ability Ability = new("Steal", new Sigil().Line((.7f, .5f), (-.1f, .5f), (-.1f, .15f), (.25f, .15f))
        .Line((-.7f, -.55f), (-.3f, -.2f), (.3f, -.2f), (.55f, -.45f)), Make)
    {
        Says = "Takes the weapon out of somebody's hands",
        // without a bag there is nowhere to put it
        Connect = static (character, ability) =>
        {
            if (character.mainInventoryManager == null) character.mainPlayerAbilitiesSystem.disableAbilityByName(ability.Name);
        },
    };

    static customAbilitySystem Make(playerComponentsManager character)
    {
        stealObjectFromCharacterSystem thief = new()
        {
            probabilityToStealWeapon = 100, useMaxDistanceToStealWeapon = true, maxDistanceToGetStealWeapon = 7, minWaitTimeToActivateSteal = 1,
                useEventOnSteal = true,
            layer = Firearm.Targets, mainCamera = character.mainPlayerCamera.mainCamera, useMaxDistanceToCameraCenter = true, maxDistanceToCameraCenter = 420,
        };
        Pickpocket hand = new() { thief = thief };
        thief.eventOnStealWeapon.Add(hand.Succeed);
        character.Add(thief);
        character.SceneObject.Add(hand);
        return new() { useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { hand.Try } };
    }

    /// <summary>
    /// The noise swells to .16 * 6 = .96 at .16 seconds and from there falls off from 1, so the two
    /// halves meet almost without a jump; at .4 seconds about .002 is left.
    /// </summary>
    internal static readonly Sound Snatched = new("snatched", () => Wave.Noise(.4f, 191).Band(t => 700 + 5200 * t, 2).Shape(t =>
        t < .16f ? t * 6 : MathF.Exp((.16f - t) * 26))
        .With(Wave.Tone(.4f, 520).Struck(.08f), .5f, .16f).Loud(-20).Samples);
}

/// <summary>Says whether there was anything to take.</summary>
public class Pickpocket : Behaviour
{
    public stealObjectFromCharacterSystem thief;

    bool succeeded;

    public void Try()
    {
        // Cleared first, or an earlier theft would hide a refusal.
        succeeded = false;
        thief.activateStealFromCharacter();
        if (!succeeded) Get<playerAbilitiesSystem>().eventOnRefused.Call("Nobody near has a weapon for you");
    }

    public void Succeed()
    {
        succeeded = true;
        Sounds.PlayAt(Thieving.Snatched, Transform.Position + Transform.Up);
    }
}
