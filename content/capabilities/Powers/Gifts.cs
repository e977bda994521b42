namespace HollowHunt;

/// <summary>
/// All abilities and powers that the player of the Yard has, in the order of their wheels. To add one, write it in a file of
/// its own beside this one, and a line here.
/// </summary>
static class Gifts
{
    public static readonly Ability[] Abilities =
    [
        Repulsion.Ability,
        Spells.Ability,
        Siphon.Ability,
        Blink.Ability,
        ShieldOfLight.Ability,
        Unseen.Ability,
        Mines.Ability,
        FireWave.Ability,
        Thieving.Ability,
        Hooking.Ability,
        Boots.Ability,
        OtherDown.TurnOver,
        Frost.Standstill,
        CuttingLook.Ability,
        Feather.Ability,
    ];

    public static readonly Power[] Powers =
    [
        Spark.Power,
        BlackHole.Power,
        Blades.Power,
        Gust.Power,
        Bond.Power,
        SwappingPlaces.Power,
        ChangeOfHeart.Power,
        Lightness.Power,
        FarHand.Power,
        Frost.Bolt,
        OtherDown.Everything,
        BeamTrap.Power,
        Undoing.Power,
    ];
}

/// <summary>Something to do besides, with the key of abilities.</summary>
/// <param name="Name">Also the one that it is asked for by.</param>
/// <param name="Make">
/// Gets its owner, and answers the component on an object that belongs to him. Name, picture and hub are filled in, and it is
/// enabled: only what is particular has to be said.
/// </param>
sealed record Ability(string Name, Sigil Sign, Func<playerComponentsManager, abilityInfo> Make)
{
    /// <summary>One sentence.</summary>
    public string Says { get; init; } = "";

    /// <summary>What his hands do as he uses it, or as long as it lasts; null if it moves him by itself.</summary>
    public Clip Gesture { get; init; }

    /// <summary>Nobody has it from the beginning: it lies somewhere.</summary>
    public bool IsFound { get; init; }

    /// <summary>Settles what it has to agree on with other parts of its owner, which all exist by then.</summary>
    public Action<playerComponentsManager, abilityInfo> Connect { get; init; }

    /// <summary>One that does something at each press, and is over then.</summary>
    /// <param name="rests">Seconds until it can be used again.</param>
    public static customAbilitySystem Once(Action does, float energy, float rests) => new()
    {
        useInputOnPressDown = true, useEventOnPressDown = true, eventOnPressDown = new() { does },
        useEnergyOnAbility = true, useEnergyOnPressDown = true, energyAmountUsed = energy,
        useCoolDown = true, coolDownDuration = rests, useCoolDownOnPressDown = true, useCoolDownWhenAbilityCurrentlyActiveFromPress = true,
    };

    internal void Give(playerComponentsManager character)
    {
        var made = Make(character);
        made.Name = Name;
        made.abilityTexture = Sign.Texture;
        made.abilitySprite = Sign.Texture;
        const float stepsEachSecond = 50;
        made.abilityDescription = GiftWords.With(Says, made.energyAmountUsed * (made.useEnergyWithRate ? stepsEachSecond : 1), made.useEnergyWithRate);
        (made.abilityEnabled, made.mainPlayerAbilitiesSystem) = (!IsFound, character.mainPlayerAbilitiesSystem);
        // without an end of its own, the next press isn't the one that turns it off
        if (made is customAbilitySystem
            {
                useInputOnPressUp: false, updateAbilityActive: false, useTimeLimit: false, useEventOnDeactivateAbility: false
            } once)
            once.eventOnPressDown.Add(once.disableAbilityCurrentActiveFromPressState);
        var all = character.mainPlayerAbilitiesSystem.abilityInfoList;
        // before those that nobody chooses
        int place = all.FindLastIndex(static one => one.abilityVisibleOnWheelSelection) + 1;
        made.abilityCanBeShownOnWheelSelection = !IsFound && place < GiftWheels.MostAbilities;
        all.Insert(place, made);
        if (Gesture != null) character.SceneObject.Get<SigningHand>()?.Learn(made, Gesture);
        if (made.SceneObject == null) character.SceneObject.Add(new SceneObject(Name) { made });
    }
}

/// <summary>Something that leaves the hand when one fires.</summary>
/// <param name="Settings">Gets its owner and the record of the power, with name, picture and number filled in.</param>
sealed record Power(string Name, Sigil Sign, Action<playerComponentsManager, otherPowers.Powers> Settings)
{
    /// <summary>One sentence.</summary>
    public string Says { get; init; } = "";

    /// <summary>With its price.</summary>
    internal string Told { get; private set; } = "";

    internal void Give(playerComponentsManager character)
    {
        var all = character.mainOtherPowers.shootsettings.powersList;
        otherPowers.Powers made = new() { Name = Name, texture = Sign.Texture, numberKey = all.Count + 1, useFireRate = true, fireRate = .3f };
        all.Add(made);
        Settings(character, made);
        Told = GiftWords.With(Says, made.amountPowerNeeded);
        // what costs more weighs more, in the hand and in the view
        float weight = Math.Clamp(made.amountPowerNeeded / 40, .15f, 1);
        made.recoilAmount = .06f + .22f * weight;
        made.applyForceAtShoot = weight > .5f;
        made.forceDirection = new(0, 0, -1);
        made.forceAmount = 2.2f * weight;
        (made.useShake, made.sameValueBothViews) = (true, true);
        made.thirdPersonShakeInfo = new()
        {
            shakeRotation = new(1 + 3 * weight, weight, 1.5f * weight), shotForce = 12, shakeSmooth = 8, shakeDuration = .08f + .12f * weight
        };
    }
}
