/*
 * Stores the projectiles that hit a shield, and later sends them off again or destroys them.
 * addProjectile fills projectilesStored, and the throwing and destroying methods empty it through
 * TakeAll. Apart from that, armorActive says whether the surface works; it can be set directly,
 * for a time, or by the health running out or being refilled. A direct change ends a timed one, so
 * the latest call wins.
 */
namespace Qorvel;

/// <summary>Catches what is shot at it, and can send it back.</summary>
public class armorSurfaceSystem : Behaviour
{
    public bool armorActive = true;
    /// <summary>Whose the projectiles are that it sends back; its own object, when empty.</summary>
    public SceneObject armorOwner;
    public BoxCollider mainCollider;

    public bool throwProjectilesToPreviousOwnerEnabled = true;
    public bool useMinAngleToReturnProjectileToOwner;
    public float minAngleToReturnProjectileToOwner;
    /// <summary>
    /// The layer and the tags below are applied by throwProjectilesStoredCheckingDirection;
    /// throwProjectilesStored leaves those of the projectile as they are.
    /// </summary>
    public bool useNewDamageLayerOnReturnProjectiles;
    public int newDamageLayerOnReturnProjectiles;
    public bool setUseCustomIgnoreTagsOnReturnProjectilesState, useCustomIgnoreTagsOnReturnProjectilesState;
    public List<string> customTagsToIgnoreOnReturnProjectilesList = [];
    public bool returnProjectilesOnContact;
    public EventList eventToReturnProjectilesOnContact = new();
    public bool useEventOnDeflectProjectilesActivated;
    public EventList eventOnDeflectProjectilesActivated = new();

    /// <summary>Stops what goes through things, unless it has a higher number.</summary>
    public bool blockProjectilesFromBreakingThroughSurfaceEnabled;
    /// <summary>
    /// At the default of -1, any priority from 0 up is higher.
    /// </summary>
    public int armorSurfacePriorityValue = -1;

    public bool useArmorHealthAmount;
    public float armorHealthAmount, maxArmorHealthAmount;
    public bool disableArmorOnEmptyHealth;
    public bool useEventOnArmorHealthEmpty;
    public EventList eventOnArmorHealthEmpty = new();
    public bool useEventOnArmorHealthDamaged;
    public EventList eventOnArmorHealthDamaged = new();

    [RunTime] public List<projectileSystem> projectilesStored = [];

    Routine changesLater;

    protected override void OnStart()
    {
        if (armorOwner == null) armorOwner = SceneObject;
    }

    // what it holds would hang there for ever
    protected override void OnDestroy() => destroyProjetilesOnShield();

    public void addProjectile(projectileSystem newProjectile)
    {
        // A projectile that reports the same contact twice is kept once and raises the event once.
        if (projectilesStored.Contains(newProjectile)) return;

        projectilesStored.Add(newProjectile);
        // Called after the projectile is stored, so a listener that throws everything back takes
        // this one along.
        if (returnProjectilesOnContact) eventToReturnProjectilesOnContact.Call();
    }

    public bool thereAreProjectilesStored() => projectilesStored.Count > 0;

    /// <summary>Sends them to a point, or back to those who fired them.</summary>
    public void throwProjectilesStored(Vector3 throwDirection)
    {
        foreach (var projectile in TakeAll()) projectile.returnBullet(throwDirection, armorOwner, !throwProjectilesToPreviousOwnerEnabled);
    }

    /// <summary>Sends them ahead of the one who strikes, or back to those who fired them.</summary>
    public void throwProjectilesStoredCheckingDirection(Transform playerTransform)
    {
        // Has to come before TakeAll, which leaves the list empty.
        if (projectilesStored.Count > 0 && useEventOnDeflectProjectilesActivated) eventOnDeflectProjectilesActivated.Call();

        foreach (var projectile in TakeAll())
        {
            // Runs from the projectile to the player, so one straight ahead gives an angle of 180
            // and one straight behind gives 0. With a minimum of 90 the first sets aside and the
            // second does not; left and right count alike. Without the minimum angle aside stays
            // false.
            var way = playerTransform.Position - projectile.Transform.Position;
            bool aside = useMinAngleToReturnProjectileToOwner &&
                MathF.Abs(Vector3.SignedAngle(playerTransform.Forward, way, playerTransform.Up)) > minAngleToReturnProjectileToOwner;
            // Layer and tags are set before the return, so that they already hold when the
            // projectile sets off.
            if (useNewDamageLayerOnReturnProjectiles) projectile.setTargetToDamageLayer(newDamageLayerOnReturnProjectiles);
            if (setUseCustomIgnoreTagsOnReturnProjectilesState)
                projectile.setUseCustomIgnoreTags(useCustomIgnoreTagsOnReturnProjectilesState, customTagsToIgnoreOnReturnProjectilesList);
            // The point lies one unit above and one ahead of the player's position.
            projectile.returnBullet(playerTransform.Position + playerTransform.Up + playerTransform.Forward, armorOwner, aside);
        }
    }

    public void destroyProjetilesOnShield()
    {
        foreach (var projectile in TakeAll()) projectile.destroyProjectile();
    }

    /// <summary>
    /// Hands out a copy and clears the list first, so a projectile caught again during the loop
    /// lands in the emptied list and does not disturb the loop. Those destroyed in the meantime are
    /// dropped.
    /// </summary>
    List<projectileSystem> TakeAll()
    {
        var taken = projectilesStored.FindAll(projectile => projectile != null);
        projectilesStored.Clear();
        return taken;
    }

    public void setArmorActiveState(bool state)
    {
        // Without this, a timed change still waiting would overwrite the new state later.
        StopRoutine(ref changesLater);
        armorActive = state;
    }

    /// <summary>For a time it is one way, and the other way after that.</summary>
    public void setEnableArmorSurfaceStateWithDuration(float delay, bool stateBefore, bool stateAfter)
    {
        StopRoutine(ref changesLater);
        // Five seconds with false and then true turns the armor off and on again after five. On an
        // inactive component the state stays as it is, though an earlier timed change has been
        // stopped.
        if (ActiveAndEnabled) StartRoutine(ref changesLater, Change(delay, stateBefore, stateAfter));
    }

    IEnumerator<Wait> Change(float delay, bool stateBefore, bool stateAfter)
    {
        armorActive = stateBefore;
        yield return Wait.Seconds(delay);
        armorActive = stateAfter;
    }

    public void setTriggerScaleValues(Vector3 newCenter, Vector3 newSize)
    {
        if (mainCollider != null) (mainCollider.Center, mainCollider.Size) = (newCenter, newSize);
    }

    public void setArmorDamage(float damageAmount)
    {
        if (!useArmorHealthAmount) return;

        // Never falls below 0: from 10, a hit of 4 leaves 6 and calls the damaged event, and a
        // further hit of 15 leaves 0 and goes on to the empty part. The two events never come from
        // the same hit.
        armorHealthAmount = MathF.Max(armorHealthAmount - damageAmount, 0);
        if (armorHealthAmount > 0)
        {
            if (useEventOnArmorHealthDamaged) eventOnArmorHealthDamaged.Call();
            return;
        }
        // Switched off before the event, so a listener sees the final state and may turn the armor
        // on again.
        if (disableArmorOnEmptyHealth) setArmorActiveState(false);
        if (useEventOnArmorHealthEmpty) eventOnArmorHealthEmpty.Call();
    }

    public void addArmorHealth(float amount)
    {
        if (!useArmorHealthAmount) return;

        // Capped at the maximum: 8 and 5 more with a maximum of 10 gives 10. The maximum must not
        // be negative, or Math.Clamp throws.
        armorHealthAmount = Math.Clamp(armorHealthAmount + amount, 0, maxArmorHealthAmount);
        // Any health left turns the armor on and ends a timed change, even if something other than
        // empty health had turned it off.
        if (armorHealthAmount > 0) setArmorActiveState(true);
    }

    /// <summary>
    /// Projectiles already held are affected too, since the owner is read when they are sent back.
    /// </summary>
    public void setNewArmorOwner(SceneObject newOwner) => armorOwner = newOwner;
}
