namespace Qorvel;

/// <summary>Hits, the spots where they hurt most, and the fire that they light.</summary>
public partial class vehicleHUDManager
{
    /// <summary>Seconds after the last damage in which a projectile that has hurt it can't do so again.</summary>
    const float Forgetting = .4f;

    /// <summary>Metres above the vehicle from which harm without a place of its own comes.</summary>
    const float Above = 1.5f;

    /// <summary>What each point of damage adds to the size of flames, and what is left of them at least, both in shares of what they were made with.</summary>
    const float FireGrowth = .05f, SmallestFire = .3f;

    public bool invincible;
    /// <summary>Nothing harms it for now; unlike one that is invincible it still shows its driver how whole it is.</summary>
    [RunTime] public bool isSpared;
    /// <summary>Where enemies aim.</summary>
    public Transform placeToShoot;
    public bool useWeakSpots;
    public advancedSettingsClass advancedSettings = new();

    /// <summary>Below this share of its health, in percent, it burns.</summary>
    public float healthPercentageDamageParticles;
    public bool useDamageParticles = true;
    public SceneObject damageParticles;
    public List<Particles> fireParticles = [];

    [RunTime] public int lastWeakSpotIndex = -1;
    [RunTime] public List<SceneObject> projectilesReceived = [];

    Routine damageOverTime;
    (float Size, float EndSize)[] fireSizes = [];
    float fireSize = 1;

    public Transform getPlaceToShoot() => placeToShoot;

    public override void Receive(in Damage blow)
    {
        if (blow.Kills)
        {
            destroyVehicle();
            return;
        }
        float amount = blow.Amount;
        if (!blow.IsConstant && HasHitBefore(blow.Projectile) || invincible || isSpared || amount <= 0 || destroyed) return;

        if (isBeingDriven && vehicleCameraManager is { shakeSettings.useDamageShake: true } view) view.setDamageCameraShake();
        var spot = blow.SearchesWeakSpot && useWeakSpots ? HitSpot(blow.Position, ref amount) : null;

        amount = MathF.Min(amount, healthAmount);
        healthAmount = auxHealthAmount = healthAmount - amount;
        if (isBeingDriven) updateHealthSlider(healthAmount);
        damageInScreenManager?.showScreenInfo(amount, true, blow.Direction, healthAmount, 0);
        if (useDamageParticles) UpdateFire(amount);
        lastDamageTime = Time.Now;
        if (healthAmount <= 0)
        {
            (healthAmount, destroyed) = (0, true);
            Wreck(blow.Position);
        }
        if (spot is { sendFunctionWhenDamage: true } || spot is { sendFunctionWhenDie: true } && destroyed) spot.damageFunction.Call();
        lastWeakSpotIndex = -1;
    }

    public void damageVehicle(float amount) => Receive(OwnHarm(amount));
    public void takeHealth(float amount) => damageVehicle(amount);
    public void destroyVehicle() => damageVehicle(healthAmount);
    public void killByButton() => destroyVehicle();

    public override void ReceiveOverTime(LastingDamage harm) => StartRoutine(ref damageOverTime, Suffer(harm));
    public void stopDamageOverTime() => StopRoutine(ref damageOverTime);

    /// <returns>-1 when there is none; of those equally near the first.</returns>
    public int getClosesWeakSpotIndex(Vector3 position)
    {
        var (nearest, least) = (-1, float.PositiveInfinity);
        for (int i = 0; i < advancedSettings.damageReceiverList.Count; i++)
        {
            if (advancedSettings.damageReceiverList[i].spotTransform is not { } place)
            {
                Log.Warning("WARNING: some damage spot is not configured properly in the vehicle " + vehicleName);
                continue;
            }
            if (Vector3.Distance(place.Position, position) is var far && far < least) (nearest, least) = (i, far);
        }
        return nearest;
    }

    /// <summary>Makes a weak spot of every part that can be hit.</summary>
    public void getAllDamageReceivers() =>
        advancedSettings.damageReceiverList = [.. Whole.GetAllBelow<vehicleDamageReceiver>(true).Select(static (receiver, i) => new damageReceiverInfo
        {
            name = $"Spot {i + 1}", spotTransform = receiver.Transform, vehicleDamageReceiverManager = receiver, damageMultiplier = receiver.damageMultiplier,
        })];

    bool HasHitBefore(SceneObject projectile)
    {
        projectilesReceived.RemoveAll(static other => other == null);
        if (projectile == null) return false;
        if (projectilesReceived.Contains(projectile)) return true;

        projectilesReceived.Add(projectile);
        return false;
    }

    void ForgetProjectiles()
    {
        if (projectilesReceived.Count > 0 && Time.Now > lastDamageTime + Forgetting) projectilesReceived.Clear();
    }

    damageReceiverInfo HitSpot(Vector3 place, ref float amount)
    {
        lastWeakSpotIndex = getClosesWeakSpotIndex(place);
        if (lastWeakSpotIndex < 0) return null;

        var spot = advancedSettings.damageReceiverList[lastWeakSpotIndex];
        // what destroys it anyway needs no weak spot
        if (amount >= healthAmount) return spot;

        if (spot.killedWithOneShoot && (!spot.needMinValueToBeKilled || amount > spot.minValueToBeKilled)) amount = healthAmount;
        if (!spot.useHealthAmountOnSpot || spot.healthAmountOnSpotEmtpy) return spot;

        spot.healhtAmountOnSpot -= amount;
        if (spot.healhtAmountOnSpot > 0) return spot;

        // first, since what follows may hurt it again
        spot.healthAmountOnSpotEmtpy = true;
        spot.eventOnEmtpyHealthAmountOnSpot.Call();
        if (spot.killCharacterOnEmtpyHealthAmountOnSpot) amount = healthAmount;
        return spot;
    }

    void PrepareFire()
    {
        if (!useDamageParticles || damageParticles == null) return;

        fireSizes = [.. fireParticles.Select(static fire => (fire.Size, fire.EndSize))];
        foreach (var fire in fireParticles) fire.SceneObject.Active = false;
        if (healthAmount < maxHealthAmount) UpdateFire(healthAmount / 10);
    }

    /// <param name="harm">Below 0 for healing.</param>
    void UpdateFire(float harm)
    {
        if (damageParticles == null) return;

        bool burns = healthAmount <= maxHealthAmount * healthPercentageDamageParticles / 100;
        if (burns) fireSize = MathF.Max(fireSize + harm * FireGrowth, SmallestFire);
        for (int i = 0; i < fireSizes.Length; i++)
        {
            var fire = fireParticles[i];
            if (fire == null) continue;

            if (healthAmount <= 0) fire.SceneObject.Active = false;
            else if (burns)
            {
                fire.SceneObject.Active = fire.Loops = true;
                if (!fire.IsPlaying) fire.Play();
                (fire.Size, fire.EndSize) = (fireSizes[i].Size * fireSize, fireSizes[i].EndSize * fireSize);
            }
            else if (fire.IsPlaying) fire.Loops = false;
        }
    }

    Damage OwnHarm(float amount) =>
        new Damage(amount, Transform.Forward, Transform.Position + Transform.Up * Above, SceneObject, SceneObject).Unstoppable;

    IEnumerator<Wait> Suffer(LastingDamage harm)
    {
        yield return Wait.Seconds(harm.Delay);
        float start = Time.Now, last = start;
        while (Time.Now < start + harm.Duration || harm.ToDeath && !destroyed)
        {
            if (Time.Now > last + harm.Rate)
            {
                last = Time.Now;
                Receive(OwnHarm(harm.Amount) with { IsConstant = true });
            }
            yield return Wait.Frame;
        }
    }

    public class advancedSettingsClass
    {
        public List<damageReceiverInfo> damageReceiverList = [];
    }

    /// <summary>A weak spot.</summary>
    public class damageReceiverInfo
    {
        public string name = "";
        public Transform spotTransform;
        public float damageMultiplier;
        public bool killedWithOneShoot;
        public bool needMinValueToBeKilled;
        public float minValueToBeKilled;
        public bool sendFunctionWhenDamage, sendFunctionWhenDie;
        public EventList damageFunction = new();
        /// <summary>The spot can take only so much of its own.</summary>
        public bool useHealthAmountOnSpot;
        public float healhtAmountOnSpot;
        public bool killCharacterOnEmtpyHealthAmountOnSpot;
        public EventList eventOnEmtpyHealthAmountOnSpot = new();
        public vehicleDamageReceiver vehicleDamageReceiverManager;

        [RunTime] public bool healthAmountOnSpotEmtpy;
    }
}
