/*
 * Decides when the character strikes and with which type of attack, starting from checkAttackState
 * once updateMainMeleeBehavior has found the target in reach. Weapons that reach far take a way of
 * their own: AttackFromAfar aims, then fires through events at a fixed rate. Others wait out the
 * pauses, draw the weapon if the hands are empty, and then go on with a combo or make a single
 * attack. Attack asks the hands to strike and renews the pauses if a strike has begun, so a
 * refused one is tried again at the next look. lastTimeAttack is shared with the blocks, which
 * hold back just after an attack.
 */
namespace Qorvel;

/// <summary>Which attack comes when, alone or in a row, and with weapons that reach far.</summary>
public partial class AIMeleeCombatSystemBrain
{
    public bool attackEnabled;
    /// <summary>The names by which attacks are asked for.</summary>
    public List<string> meleeAttackTypes = [];

    /// <summary>Goes on with attacks of one type until its end.</summary>
    public bool makeFullCombos;
    public bool useWaitTimeBetweenFullCombos;
    public float minRandomTimeBetweenFullCombos, maxRandomTimeBetweenFullCombos;

    // which attack it is: one of these
    public bool useRandomAttack;
    public bool useAlwaysSameAttackType;
    public string sameAttackTypeName = "";
    public bool alternateAttackTypes;

    // seconds between two attacks
    public float minTimeBetweenAttacks;
    public bool useRandomTimeBetweenAttacks;
    public float minRandomTimeBetweenAttacks, maxRandomTimeBetweenAttacks;
    /// <summary>Waits while the attack before can't be followed yet.</summary>
    public bool checkIfAttackInProcessBeforeCallingNextAttack = true;
    public float minWaitTimeAfterRollActive = 1.3f;

    public bool avoidAttackOnAir = true;
    public bool checkVerticalDistanceToTarget;
    public float maxVerticalDistanceToTarget;

    // with a weapon that shoots or is thrown; the events reach what a player's keys do
    public float meleeAttackAtDistanceRate;
    public EventList eventToStartAimMeleeWeapon = new(), eventToStopAimMeleeWeapon = new(), eventToMeleeAttackAtDistance = new();
    /// <summary>
    /// Counted in seconds from the moment the hands drew the weapon.
    /// </summary>
    public float minWaitTimeToAimMeleeWeaponAfterDraw = 2;
    public bool useMeleeAttackAtDistanceIfTargetCantBeReached;

    public bool showAttackDebugPrint, showCheckAttackStateDebugPrint;

    /// <summary>Of the weapon in the hand: how many attacks there are of each type.</summary>
    [RunTime] public List<int> meleeAttackTypesAmount = [];
    [RunTime] public bool currentMeleeWeaponAtDistance, aimingMeleeWeapon;
    [RunTime] public bool waitingForFullComboComplete;
    [RunTime] public string currentComboNameSelected = "";

    /// <summary>
    /// The first is a position in both meleeAttackTypes and meleeAttackTypesAmount, the second
    /// counts the strikes of the current combo that have begun, and the third moves on with each
    /// alternating attack asked for.
    /// </summary>
    int currentAttackTypeIndex, currentAttackIndex, currentAttackTypeToAlternateIndex;
    // 0 while nothing has to be waited for
    float currentRandomTimeToAttack, currentRandomTimeToFullCombo, lastTimeMeleeAttackAtDistance;

    public void checkAttackState()
    {
        if (!attackEnabled) return;

        Log.If(showCheckAttackStateDebugPrint, "checkAttackState");
        // Returns before the combos and pauses below, none of which apply to shots;
        // meleeAttackAtDistanceRate sets their pace.
        if (currentMeleeWeaponAtDistance)
        {
            AttackFromAfar();
            return;
        }
        if (IsSoonAfter(lastTimeAttack, currentRandomTimeToFullCombo)) return;

        // The pause after a combo is over, and clearing it keeps it from holding up the strikes
        // within the next one.
        currentRandomTimeToFullCombo = 0;
        // waitingForFullComboComplete stays true until the last strike, so the type isn't drawn
        // again in the middle of a combo.
        if (makeFullCombos && !waitingForFullComboComplete) ChooseCombo();
        if (IsSoonAfter(lastTimeAttack, SecondsBetweenAttacks())) return;

        if (!Hands.carryingObject)
        {
            // Drawing takes this look; the strike comes in a later one, when the hands carry the
            // weapon.
            if (!Mind.isActionActive()) DrawWeapon();
        }
        else if (checkIfAttackInProcessBeforeCallingNextAttack && !Hands.canActivateAttack())
            Log.If(showAttackDebugPrint, "attack in process, cancelling check of attack");
        else if (waitingForFullComboComplete) GoOnWithCombo();
        else if (!Strikes && NextAttack() is { } type) Attack(type);
    }

    public void useAttack(string attackType)
    {
        Log.If(showAttackDebugPrint, $"use attack{attackType}");
        Hands?.activateGrabbedObjectMeleeAttack(attackType);
    }

    /// <returns>Whether it has begun.</returns>
    bool Attack(string type)
    {
        useAttack(type);
        // The hands return nothing, so success is read from their state. Leaving a block in order
        // to strike counts as begun, although attackInProcess may not be set yet.
        if (!Strikes && !Hands.cancellingBlockStateToAttackInProcess) return false;

        // Makes SecondsBetweenAttacks draw a new pause for the next strike.
        currentRandomTimeToAttack = 0;
        HasAttacked();
        return true;
    }

    /// <summary>
    /// Also ends a forced attack, which lets checkBlockState work again.
    /// </summary>
    void HasAttacked() => (lastTimeAttack, ignoreOtherActionsToForceAttackActive) = (Time.Now, false);

    float SecondsBetweenAttacks()
    {
        if (!useRandomTimeBetweenAttacks) return minTimeBetweenAttacks;

        // Drawn once and kept until a strike begins. Between 1 and 3 it may give 2.2, and each
        // look then compares with 2.2; a new draw at each look would let a short one through far
        // too soon.
        if (currentRandomTimeToAttack == 0) currentRandomTimeToAttack = Chance.Range(minRandomTimeBetweenAttacks, maxRandomTimeBetweenAttacks);
        return currentRandomTimeToAttack;
    }

    /// <summary>Its names and the weapon's attacks may not be equally many.</summary>
    void ChooseCombo()
    {
        // With 4 names but amounts for 3 types, positions 0 to 2 can be chosen. With either list
        // empty no combo starts, and checkAttackState falls back to a single attack.
        int known = Math.Min(meleeAttackTypes.Count, meleeAttackTypesAmount.Count);
        if (known == 0) return;

        // A name that isn't in the list, or lies beyond the known amounts, gives way to a random
        // type.
        int same = useAlwaysSameAttackType ? meleeAttackTypes.IndexOf(sameAttackTypeName) : -1;
        currentAttackTypeIndex = same >= 0 && same < known ? same : Chance.Range(0, known);
        waitingForFullComboComplete = true;
        currentComboNameSelected = meleeAttackTypes[currentAttackTypeIndex];
        currentAttackIndex = 0;
        // from its first attack on
        Hands.currentAttackIndex = 0;
    }

    void GoOnWithCombo()
    {
        // With an amount of 3, strikes begin at counts 0, 1 and 2, and the look that finds 3 ends
        // the combo. If the weapon has changed and has no such type, the amount is 0 and the combo
        // ends at once.
        if (currentAttackIndex < meleeAttackTypesAmount.ElementAtOrDefault(currentAttackTypeIndex))
        {
            // A strike that didn't begin isn't counted, so the combo keeps its full length.
            if (!Strikes && Attack(currentComboNameSelected)) currentAttackIndex++;
            return;
        }

        waitingForFullComboComplete = false;
        // Measured from lastTimeAttack, the start of the last strike, so the time that strike
        // takes is included in the pause.
        if (useWaitTimeBetweenFullCombos) currentRandomTimeToFullCombo = Chance.Range(minRandomTimeBetweenFullCombos, maxRandomTimeBetweenFullCombos);
    }

    /// <summary>
    /// lastTimeAttack stays, so the pause between attacks still counts; the combo's own counters
    /// are set when the next one is chosen.
    /// </summary>
    void ForgetCombo()
    {
        waitingForFullComboComplete = false;
        currentRandomTimeToFullCombo = currentRandomTimeToAttack = 0;
    }

    /// <summary>
    /// Random goes before the same type, and that before alternating. Three names alternate as 0,
    /// 1, 2, 0. With none of the three chosen it gives null, and no single attack is made.
    /// </summary>
    string NextAttack() => useRandomAttack ? Chance.Pick(meleeAttackTypes) : useAlwaysSameAttackType ? sameAttackTypeName
        : alternateAttackTypes && meleeAttackTypes.Count > 0 ? meleeAttackTypes[currentAttackTypeToAlternateIndex++ % meleeAttackTypes.Count] : null;

    void AttackFromAfar()
    {
        if (!aimingMeleeWeapon)
        {
            Log.If(showDebugPrint, "checking to aim melee weapon");
            // No aiming while the time of drawing is below 0. Drawn at 10 with a wait of 2, the
            // weapon is aimed at the first look after 12.
            if (Hands.lastTimeDrawMeleeWeapon < 0 || Time.Now <= Hands.lastTimeDrawMeleeWeapon + minWaitTimeToAimMeleeWeaponAfterDraw) return;

            Log.If(showDebugPrint, "AIM AFTER DRAW");
            setAimMeleeWeaponState(true);
        }
        // Aiming has just set this time, so the look that aims never fires. Aimed at 12.1 with a
        // rate of 1.5, the first shot comes after 13.6.
        if (Time.Now <= lastTimeMeleeAttackAtDistance + meleeAttackAtDistanceRate) return;

        lastTimeMeleeAttackAtDistance = Time.Now;
        eventToMeleeAttackAtDistance.Call();
        HasAttacked();
    }

    public void setAimMeleeWeaponState(bool state)
    {
        Log.If(showDebugPrint, $"setting aim active state {state}");
        // Many resets call this with false; this line keeps the events to real changes.
        if (state == aimingMeleeWeapon) return;

        aimingMeleeWeapon = state;
        if (state) lastTimeMeleeAttackAtDistance = Time.Now;
        (state ? eventToStartAimMeleeWeapon : eventToStopAimMeleeWeapon).Call();
    }

    public void setCurrentMeleeWeaponAtDistanceState(bool state)
    {
        currentMeleeWeaponAtDistance = state;
        // Taking up a far-reaching weapon doesn't aim it: AttackFromAfar does so after the wait
        // for drawing.
        if (!state) setAimMeleeWeaponState(false);
    }

    public void setSameAttackTypeNameValue(string newValue) => sameAttackTypeName = newValue;
}
