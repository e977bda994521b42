/*
 * Keeps track of whether the AI has a melee weapon in hand, draws and drops weapons, and finds a
 * new one on the ground or on another character. weaponEquiped says that one is drawn,
 * characterHasWeapons that one is at hand, and both have to be brought up to date when a weapon
 * comes or goes. dropWeapon shows the order: drop, count again, then draw another if some are
 * left. The overrides FindLoose, CanUse, IsFree, Take and TakeFrom hold what is particular to
 * melee weapons in the search for a new one.
 */
namespace Qorvel;

/// <summary>Drawing and dropping weapons, and which others it takes when there is none left.</summary>
public partial class AIMeleeCombatSystemBrain
{
    /// <summary>Others may make it drop its weapon.</summary>
    public bool canDropWeaponExternallyEnabled = true;
    /// <summary>After that it draws any other one instead of the next.</summary>
    public bool drawRandomWeaponOnWeaponDrop;

    protected override bool IsFighting => combatSystemActive && Hands != null;

    /// <summary>A hand that only holds a shield has none.</summary>
    protected override bool HasWeapons => Hands is { currentMeleeWeapon: not { attacksEnabled: false } } hands
        && (hands.carryingObject || hands.getCurrentNumberOfWeaponsAvailable() > 0);

    /// <summary>
    /// The field is a snapshot, so this has to run after a weapon has been gained or lost, as
    /// dropWeapon does.
    /// </summary>
    public void updateWeaponsAvailableState() => characterHasWeapons = HasWeapons;

    public bool isWeaponEquiped() => weaponEquiped;

    void DrawWeapon()
    {
        // The call below also puts a drawn weapon away, so it may run only while the hands exist
        // and are empty.
        if (Hands is not { carryingObject: false }) return;

        Hands.drawOrKeepMeleeWeapon();
        weaponEquiped = true;
        HasAttacked();
    }

    public void setDrawOrHolsterWeaponState(bool state)
    {
        if (Hands == null) return;

        // The same call draws and holsters, so it is made only where the wish differs from what
        // the hands hold.
        if (state != Hands.carryingObject) Hands.drawOrKeepMeleeWeapon();
        weaponEquiped = state;
    }

    public void checkIfDrawMeleeWeaponAfterResumingAI()
    {
        if (!combatSystemActive || !checkIfDrawMeleeWeaponActive) return;

        // The request is used up by one drawing; while combat is inactive it stays set for a later
        // call.
        checkIfDrawMeleeWeaponActive = false;
        DrawWeapon();
    }

    public void dropWeapon()
    {
        if (!combatSystemActive || !weaponEquiped || behaviorStatesPaused || turnBasedCombatActionActive || !canDropWeaponExternallyEnabled || Strikes
            || Mind is not { AIPaused: false } || Mind.isActionActive()) return;

        // The name has to be read while the weapon is still in hand, as the random draw below
        // needs it.
        string dropped = Hands.getCurrentMeleeWeaponName();
        if (!Hands.dropMeleeWeaponsExternally()) return;

        setAimMeleeWeaponState(false);
        updateWeaponsAvailableState();
        // With one weapon left this stays true and the next is drawn; with none it turns false and
        // the method ends.
        weaponEquiped = characterHasWeapons;
        if (!characterHasWeapons) return;

        if (drawRandomWeaponOnWeaponDrop) Hands.drawRandomWeaponFromPrefabList(dropped);
        else Hands.drawNextWeaponAvailable();
    }

    public void checkNoMeleeWeaponsAvailableState() => SeeToWeapon();

    /// <summary>Loose ones count only where none is laid out to be taken.</summary>
    protected override List<(SceneObject Thing, string Name)> FindLoose()
    {
        const float Lies = 1;

        var laidOut = Scenes.FindAll<meleeWeaponPickup>().FindAll(pickup => IsNear(pickup.SceneObject));
        if (laidOut.Count > 0) return laidOut.ConvertAll(static pickup => (pickup.SceneObject, pickup.weaponName));

        Log.If(showDebugPrint, "no pickups detected, searching for physical objects");
        var free = Scenes.FindAll<grabPhysicalObjectMeleeAttackSystem>().FindAll(weapon => IsNear(weapon.SceneObject) && !weapon.isWeaponCarriedByCharacter());
        // Counted before the freshly dropped ones go, to tell two cases apart: two weapons that
        // both fell 0.4 seconds ago give null, no weapon nearby gives an empty list. If just one
        // of them is fresh, the other is returned.
        int all = free.Count;
        free.RemoveAll(weapon => IsSoonAfter(weapon.lastTimeWeaponDropped, Lies));
        return free.Count == 0 && all > 0 ? null : free.ConvertAll(static weapon => (weapon.SceneObject, weapon.getWeaponName()));
    }

    protected override bool CanUse(string weapon) => Hands.checkIfCanUseMeleeWeaponPrefabByName(weapon);

    /// <summary>
    /// A weapon without the grab component passes this second test, since nobody can be recorded as
    /// its holder.
    /// </summary>
    protected override bool IsFree(SceneObject weapon) =>
        base.IsFree(weapon) && weapon.Get<grabPhysicalObjectMeleeAttackSystem>() is not { currentCharacter: not null };

    protected override void Take(SceneObject weapon, string name)
    {
        if (weapon.Get<meleeWeaponPickup>() is null) Qorvel_Utils.grabPhysicalObjectExternally(Mind.AIGameObject, weapon);
        else if (weapon.GetBelow<simpleActionButton>() is { } button) Mind.takeObject(button.SceneObject);
        Hands.repairObjectFully(name);
    }

    /// <summary>
    /// Until the name has passed CanUse nothing is changed, so a false result leaves the victim as
    /// it was. After that the weapon leaves the victim's bag or hand first, and then this character
    /// gets its own by name.
    /// </summary>
    protected override bool TakeFrom(playerComponentsManager victim)
    {
        if (victim is not { mainPlayerController: { playerUsingMeleeWeapons: true } owner, mainGrabbedObjectMeleeAttackSystem: { } theirs })
        {
            Log.If(showDebugPrint, "target is not using melee weapons");
            return false;
        }

        Log.If(showDebugPrint, "target is using melee weapons, checking weapon it self");
        string name = theirs.getCurrentMeleeWeaponName();
        if (!theirs.weaponsCanBeStolenFromCharacter || !CanUse(name)) return false;

        if (!owner.usedByAI && victim.mainInventoryManager is { } bag) bag.removeObjectAmountFromInventoryByName(name, 1);
        // whoever has no bag would keep it in his hand
        if (theirs.carryingObject) theirs.dropMeleeWeaponsExternallyWithoutResultAndDestroyIt();
        mainMeleeWeaponsGrabbedManager?.checkMeleeWeaponToUse(name, false);
        victim.mainMeleeWeaponsGrabbedManager?.checkEventOnWeaponStolen();
        return true;
    }
}
