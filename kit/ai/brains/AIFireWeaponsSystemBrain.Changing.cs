/*
 * Swaps guns after a random time, as long as onSpotted holds. ChangeInTime, which checkAttackState
 * calls, goes round: it waits, chooses an entry of AIWeaponInfoList, asks the manager for that
 * gun, and lets it settle before the next wait begins. The list holds only the choice, while the
 * manager knows which guns are there, so the two are matched by name.
 */
namespace Qorvel;

/// <remarks>Which of its weapons it takes.</remarks>
public partial class AIFireWeaponsSystemBrain
{
    public class AIWeaponInfo
    {
        public string Name = "";
        /// <summary>May be the next one.</summary>
        public bool weaponEnabled;
        public bool isCurrentWeapon;
        /// <summary>Seconds in which it is only brought up.</summary>
        public float minTimeToUseNewWeaponAfterChange = 1.8f;
    }

    /// <summary>Takes another one after a while, as long as there is a target.</summary>
    public bool changeWeaponAfterTimeEnabled, changeWeaponRandomly;
    public Vector2 randomChangeWeaponRate;
    public int currentWeaponIndex;
    public List<AIWeaponInfo> AIWeaponInfoList = [];

    [RunTime] public bool checkingToChangeWeaponActive, changeWeaponCheckActive;
    [RunTime] public AIWeaponInfo currentAIWeaponInfo;

    /// <summary>
    /// The first one starts both clocks: that of the wait and, after a change, that of the
    /// settling. With a change at 10 and 1.8 seconds to settle, the next wait begins just after
    /// 11.8; if 6 is drawn for it, nothing changes before 17.8.
    /// </summary>
    float lastTimeChangeWeapon, timeToChangeWeapon;

    /// <summary>A new one comes up, and is neither aimed nor fired.</summary>
    bool IsSettling => changeWeaponCheckActive &=
        Time.Now <= lastTimeChangeWeapon + (currentAIWeaponInfo?.minTimeToUseNewWeaponAfterChange ?? 0);

    void ChangeInTime(playerWeaponsManager weapons)
    {
        if (!mainFindObjectivesSystem.onSpotted || !changeWeaponAfterTimeEnabled)
        {
            checkingToChangeWeaponActive = false;
            return;
        }
        if (!checkingToChangeWeaponActive)
        {
            if (!IsSettling)
            {
                checkingToChangeWeaponActive = true;
                lastTimeChangeWeapon = Time.Now;
                timeToChangeWeapon = Within(randomChangeWeaponRate);
            }
            return;
        }
        if (Time.Now <= lastTimeChangeWeapon + timeToChangeWeapon || !IsReady(weapons)) return;

        string before = weapons.currentWeaponName;
        // The choice moves on even if the gun turns out to be missing below, so the next turn
        // starts from there.
        setNextWeapon();
        // it may have lost that one
        if (currentAIWeaponInfo is not { } next || next.Name == before || !weapons.checkIfWeaponIsAvailable(next.Name)) return;

        setAimWeaponState(false);
        weapons.changeCurrentWeaponByName(next.Name);
        (changeWeaponCheckActive, lastTimeChangeWeapon) = (true, Time.Now);
    }

    /// <summary>An unknown name changes nothing.</summary>
    public void setNewWeaponByName(string weaponName)
    {
        int index = AIWeaponInfoList.FindIndex(weapon => weapon.Name == weaponName);
        if (!weaponsSystemEnabled || index < 0) return;

        // Unmarked first, so that choosing the same entry again still leaves it marked.
        currentAIWeaponInfo?.isCurrentWeapon = false;
        (currentWeaponIndex, currentAIWeaponInfo) = (index, AIWeaponInfoList[index]);
        currentAIWeaponInfo.isCurrentWeapon = true;
    }

    void setNextWeapon()
    {
        checkingToChangeWeaponActive = false;
        if (AIWeaponInfoList.Count == 0) return;

        int next = changeWeaponRandomly ? DrawNext() : FollowingOne();
        if (next < 0) return;

        setNewWeaponByName(AIWeaponInfoList[next].Name);
        Log.If(showDebugPrint, $"changing weapon to {AIWeaponInfoList[next].Name}");
    }

    /// <summary>The first one where there is no other.</summary>
    int DrawNext()
    {
        // Counts the candidates met so far: the more there were, the less likely a later one
        // replaces the one drawn.
        int others = 0, drawn = 0;
        for (int i = 0; i < AIWeaponInfoList.Count; i++)
            if (i != currentWeaponIndex && AIWeaponInfoList[i].weaponEnabled && Chance.Range(0, ++others) == 0) drawn = i;
        return drawn;
    }

    int FollowingOne()
    {
        // Goes round once and ends at the current one: with three entries and index 2 it tries 0,
        // 1, then 2.
        for (int step = 1; step <= AIWeaponInfoList.Count; step++)
            if ((currentWeaponIndex + step) % AIWeaponInfoList.Count is var index && AIWeaponInfoList[index].weaponEnabled) return index;
        return -1;
    }
}
