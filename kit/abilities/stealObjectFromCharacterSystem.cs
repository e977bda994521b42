/*
 * Each attempt rolls a chance, picks one victim, takes away the weapon he is using and adds one of
 * the same name to the inventory here. The victim is whoever is being looked at, else whoever the
 * camera's ray meets, else the nearest living character around. TakeBlade and TakeGun make their
 * own checks and share TakeAway, which has to succeed before anything is added, so a refused
 * removal gives nothing. Only a theft that succeeds through activateStealFromCharacter starts the
 * wait for the next one.
 */
namespace Qorvel;

/// <summary>Takes the weapon out of somebody's hands: of the one whom its character looks at, or of the nearest of those who are after him.</summary>
public class stealObjectFromCharacterSystem : Behaviour
{
    public bool stealEnabled = true;
    public bool stealCurrentWeapon = true;
    /// <summary>Of a hundred times.</summary>
    public float probabilityToStealWeapon;
    public bool useMaxDistanceToStealWeapon;
    public float maxDistanceToGetStealWeapon;
    /// <summary>Whoever isn't looked at has to be so near the middle of the screen, in pixels.</summary>
    public bool useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter;
    /// <summary>Seconds from one theft to the next.</summary>
    public float minWaitTimeToActivateSteal = 2;
    /// <summary>What was stolen is in the hand at once.</summary>
    public bool ignoreDrawOnStealWeapon = true;
    public bool useEventOnSteal;
    public EventList eventOnStealWeapon = new();
    public bool showDebugPrint;

    /// <summary>What the eyes can end at.</summary>
    public int layer = Layers.Everything;

    public AIAroundManager mainAIAroundManager;
    public playerController mainPlayerController;
    public inventoryManager mainInventoryManager;
    public playerCamera mainPlayerCamera;
    public Camera mainCamera;

    [RunTime] public float lastTimeObjectStolen;

    public void activateStealFromCharacter()
    {
        // Zero means that nothing has been stolen yet, so the first attempt doesn't wait. After a
        // theft at second 10 with a wait of 2, calls before second 12 do nothing.
        if (!stealEnabled || !stealCurrentWeapon || lastTimeObjectStolen > 0 && Time.Now < lastTimeObjectStolen + minWaitTimeToActivateSteal) return;

        if (checkIfStealWeaponFromCurrentTarget()) lastTimeObjectStolen = Time.Now;
    }

    /// <returns>Whether he has it now.</returns>
    public bool checkIfStealWeaponFromCurrentTarget()
    {
        Log.If(showDebugPrint, "Checking probability to steal weapon");
        // With a probability of 30, a roll of 12 goes on, while 30 or 45 ends the attempt. At 0 no
        // roll can pass.
        if (probabilityToStealWeapon <= Chance.Range(0, 100)) return false;

        Log.If(showDebugPrint, "AI can check if steal object, checking target state");
        // Ends here as well when there is no victim, or when he lacks the components that tell
        // what he holds.
        if (Victim()?.Get<playerComponentsManager>() is not { mainPlayerController: { } owner } victim) return false;
        // The victim's own mode decides which way is tried, and there is no second try: if
        // TakeBlade fails, TakeGun isn't asked.
        if (!(owner.playerUsingMeleeWeapons ? TakeBlade(victim) : owner.isPlayerUsingWeapons() && TakeGun(victim))) return false;

        Log.If(showDebugPrint, "weapon stolen from target");
        if (useEventOnSteal) eventOnStealWeapon.Call();
        return true;
    }

    SceneObject Victim()
    {
        var self = mainPlayerController.Transform;
        var found = mainPlayerController.isPlayerLookingAtTarget() ? mainPlayerController.getCurrentTargetToLook() : null;
        // A target that is looked at leaves no other choice; the ray and the search come only
        // without one. If the object found belongs to no character, it is itself the victim.
        var victim = found == null ? LookedAt(self) ?? Nearest(self) : applyDamage.getCharacter(found.SceneObject) ?? found.SceneObject;
        // Distance is checked after the choice, so a victim who is too far away ends the attempt
        // instead of passing it on to somebody nearer.
        return victim == null || useMaxDistanceToStealWeapon && Vector3.Distance(victim.Transform.Position, self.Position) > maxDistanceToGetStealWeapon
            ? null : victim;
    }

    /// <summary>Also without a lock on him.</summary>
    SceneObject LookedAt(Transform self)
    {
        if (mainCamera == null) return null;

        var eyes = mainCamera.Transform;
        // The first thing hit counts: a wall in between gives null, and Victim goes on to Nearest.
        // The character himself is ruled out.
        return Physics.Ray(Specials.LookFrom(self.SceneObject, eyes), eyes.Forward, out var hit, layers: layer, triggers: false)
            && applyDamage.getCharacter(hit.SceneObject) is { } seen && seen != self.SceneObject ? seen : null;
    }

    SceneObject Nearest(Transform self)
    {
        if (mainAIAroundManager is null) return null;

        SceneObject nearest = null;
        float least = float.PositiveInfinity;
        foreach (var one in mainAIAroundManager.getCharactersAround())
        {
            if (one == null || applyDamage.checkIfDead(one.SceneObject) || !IsInView(one.Position)) continue;
            // The pattern always matches and only gives the distance a name. Of distances 5, 3 and
            // 3 the second wins, as an equal one doesn't replace it.
            if (Vector3.Distance(one.Position, self.Position) is var far && far < least) (nearest, least) = (one.SceneObject, far);
        }
        return nearest;
    }

    bool IsInView(Vector3 place)
    {
        // The limit holds only for a free camera; in other views, or without a camera, everybody
        // counts as in view.
        if (!useMaxDistanceToCameraCenter || mainCamera == null || mainPlayerCamera?.isCameraTypeFree() != true) return true;

        var seen = mainCamera.WorldToScreen(place);
        // A place behind the camera can land near the middle of the screen too, so its depth has
        // to be positive.
        return seen.Z > 0 && Vector3.Distance(seen, new(mainPlayerCamera.getScreenCenter(), 0)) < maxDistanceToCameraCenter;
    }

    bool TakeBlade(playerComponentsManager victim)
    {
        if (victim.mainGrabbedObjectMeleeAttackSystem is not { weaponsCanBeStolenFromCharacter: true } attacks) return false;

        string weapon = attacks.getCurrentMeleeWeaponName();
        // An empty name means no blade in hand, and then TakeAway isn't called.
        if (weapon == "" || !TakeAway(victim, weapon, attacks.dropMeleeWeaponsExternallyWithoutResultAndDestroyIt)) return false;

        // Set on the thief, not the victim, and before the weapon is added, so that the pause is
        // already in force when it arrives.
        if (ignoreDrawOnStealWeapon)
            mainPlayerController.Get<playerComponentsManager>()?.mainMeleeWeaponsGrabbedManager?.setCheckDrawKeepWeaponAnimationPauseState(true);
        mainInventoryManager.addObjectAmountToInventoryByName(weapon, 1);
        victim.mainMeleeWeaponsGrabbedManager?.checkEventOnWeaponStolen();
        return true;
    }

    bool TakeGun(playerComponentsManager victim)
    {
        if (victim.mainPlayerWeaponsManager is not { weaponsCanBeStolenFromCharacter: true } weapons) return false;

        string weapon = weapons.currentWeaponName;
        Log.If(showDebugPrint, $"{weapon} is the weapon detected, checking if can be picked");
        // Asked before anything is removed, so that the victim keeps a weapon which the thief
        // can't use. A thief without a weapons manager counts as unable.
        if (mainPlayerController.Get<playerComponentsManager>()?.mainPlayerWeaponsManager?.checkIfWeaponCanBePicked(weapon) != true)
        {
            Log.If(showDebugPrint, "can't use weapon from target");
            return false;
        }
        if (!TakeAway(victim, weapon, weapons.dropCurrentWeaponExternallyWithoutResultAndDestroyIt)) return false;

        mainInventoryManager.addObjectAmountToInventoryByName(weapon, 1);
        weapons.checkEventOnWeaponStolen();
        return true;
    }

    /// <summary>A player has it in his bag, the AI only in its hands.</summary>
    bool TakeAway(playerComponentsManager victim, string weapon, Action drop)
    {
        // Both callers add to this inventory after a success, so without one nothing may be taken.
        if (mainInventoryManager is null) return false;
        // A victim without an inventory gives null, which counts as a failure.
        if (!victim.mainPlayerController.usedByAI) return victim.mainInventoryManager?.removeObjectAmountFromInventoryByName(weapon, 1) == true;

        // The drop reports no result, so for the AI it counts as done.
        drop();
        return true;
    }
}
