/*
 * Hands a live grenade to the character who comes near it, as one extra item to throw, and takes
 * it back when that character leaves, another takes over or the component is disabled.
 * addGrenadeToCharacterSystem and removeGrenadeToCharacterSystem mirror each other around
 * currentPlayer, the one holder at a time. confirmThrowAwayGrenade marks the throw as made, so
 * that the removal after it does not cancel the ability.
 */
namespace Qorvel;

/// <summary>Lets whoever comes near a grenade throw it back before it bursts. To be bound to its trigger, and to the throw.</summary>
public class addGrenadeToThrowAwayFromCharacter : Behaviour
{
    public bool checkGrenadeOnCharacterEnabled = true;
    public string throwGrenadeAbilityName = "Throw Grenade", messagePanelName = "Return Grenade";
    /// <summary>
    /// When off, the character still gets the grenade and the message, but has to choose the
    /// ability himself.
    /// </summary>
    public bool setThrowGrenadeAbilityAutomatically = true;
    /// <summary>Its own, when empty.</summary>
    public projectileSystem mainProjectileSystem;

    [RunTime] public SceneObject currentPlayer;
    [RunTime] public bool confirmThrowGrenadeActive;

    protected override void OnCreate()
    {
        if (mainProjectileSystem == null) mainProjectileSystem = SceneObject.Get<projectileSystem>();
    }

    // who has thrown it, or stood beside it as it burst, has one less again
    protected override void OnDisable() => removeGrenadeToCharacterSystem();

    public void addGrenadeToCharacterSystem(SceneObject newCharacter)
    {
        // A second trigger by the same character changes nothing, so the amount rises just once.
        // Someone without the ability or its inventory part is turned away before the present
        // holder loses the grenade.
        if (!checkGrenadeOnCharacterEnabled || newCharacter == null || newCharacter == currentPlayer
            || Find(newCharacter) is not var (abilities, ability, amount)) return;

        // Has to run before the new holder is stored, since it clears currentPlayer and the
        // confirmed throw.
        removeGrenadeToCharacterSystem();
        currentPlayer = newCharacter;
        amount.addExtraInventoryObjectAmount(1);
        if (setThrowGrenadeAbilityAutomatically) abilities.setCurrentAbilityByName(throwGrenadeAbilityName);
        ability.GetBelow<simpleWeaponSystem>(inactiveToo: true)?.addExternalProjectileToFire(SceneObject);
        ability.GetBelow<showMessageOnHUDSystem>(inactiveToo: true)?.showMessagePanel(messagePanelName);
    }

    public void removeGrenadeToCharacterSystem()
    {
        var player = currentPlayer;
        // Cleared first, so that a further call, such as the one from OnDisable, finds nobody and
        // cannot take a second item away.
        currentPlayer = null;
        if (player != null && Find(player) is var (abilities, ability, amount))
        {
            ability.GetBelow<showMessageOnHUDSystem>(inactiveToo: true)?.hideMessagePanel(messagePanelName);
            // Undoes the 1 given on entering, which leaves the character's own count as it was.
            amount.addExtraInventoryObjectAmount(-1);
            ability.GetBelow<simpleWeaponSystem>(inactiveToo: true)?.removeExternalProjectileToFire(SceneObject);
            // After a confirmed throw the ability is in the middle of its work, and cancelling
            // would cut it off.
            if (!confirmThrowGrenadeActive) abilities.cancelPressAbility();
        }
        confirmThrowGrenadeActive = false;
    }

    public void confirmThrowAwayGrenade()
    {
        confirmThrowGrenadeActive = true;
        // Lets the projectile count as not yet used for its second flight.
        mainProjectileSystem?.setProjectileUsedState(false);
        // whoever threw it first can be hit by it now
        if (mainProjectileSystem?.currentProjectileInfo.owner?.Get<Collider>() is { } thrower && SceneObject.Get<Collider>() is { } own)
            Physics.Ignore(own, thrower, false);
    }

    (playerAbilitiesSystem Abilities, SceneObject Ability, getObjectFromInventorySystem Amount)? Find(SceneObject character) =>
        character.Get<playerComponentsManager>()?.getPlayerAbilitiesSystem() is { } abilities
            && abilities.getAbilityByName(throwGrenadeAbilityName)?.SceneObject is { } ability
        && ability.GetBelow<getObjectFromInventorySystem>(inactiveToo: true) is { } amount ? (abilities, ability, amount) : null;
}
