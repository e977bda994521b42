/*
 * Lets each piece of timed work run in a routine of its own, which counts down, shows the time in
 * a row and calls Make at the end. craftObjectInTimeInfoList holds the work from its start until
 * Make has run; saved work is put there without a routine, and GoOn starts it after a short wait.
 * Material can be gone by the end, so every piece of work may still fail, and which event tells of
 * that depends on whether the menu is open.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Work that takes its time. What it needs is taken when it is done.</summary>
public partial class craftingUISystem
{
    /// <summary>Seconds until work from a saved game goes on.</summary>
    const float Pause = .5f;

    /// <summary>Material was missing in the end, and the menu is closed.</summary>
    public EventList<string> eventOnWorkFailedUnseen = new();

    /// <summary>
    /// An entry whose craftObjectCoroutine is null hasn't begun; GoOn goes by that.
    /// </summary>
    [RunTime] public List<craftObjectInTimeInfo> craftObjectInTimeInfoList = [];

    Routine restoring;

    /// <param name="timeToCraftObject">Seconds for each.</param>
    public void craftObjectInTime(float timeToCraftObject)
    {
        // Name, category, amount and bench are written down now, because he may choose something
        // else or walk away before it is done. The ID is 0 away from a bench, where
        // objectCreatedOnWorkbench is false.
        craftObjectInTimeInfo work = new()
        {
            objectName = currentObjectSelectedName, objectCategoryName = currentObjectCategorySelectedName, amount = currentAmountToCreate,
            timeToCraftObject = timeToCraftObject, objectCreatedOnWorkbench = AtWorkbench,
            workbenchID = AtWorkbench ? currentCraftingWorkbenchSystem.getWorkbenchID() : 0,
        };
        // Added before the routine starts, since ShowRow asks for as many rows as there are
        // entries.
        craftObjectInTimeInfoList.Add(work);
        StartRoutine(ref work.craftObjectCoroutine, Work(work));
    }

    public bool anyObjectToCraftInTimeActive() => craftObjectInTimeInfoList.Count > 0;

    /// <summary>
    /// The time left isn't included, so work that was half done when saved takes its full time
    /// again.
    /// </summary>
    public List<craftObjectInTimeSimpleInfo> getCraftObjectInTimeInfoList() => craftObjectInTimeInfoList.ConvertAll(work => new craftObjectInTimeSimpleInfo
    {
        objectName = work.objectName, objectCategoryName = work.objectCategoryName, amount = work.amount, timeToCraftObject = work.timeToCraftObject,
        objectCreatedOnWorkbench = work.objectCreatedOnWorkbench, workbenchID = work.workbenchID,
    });

    /// <summary>Work from a saved game begins anew.</summary>
    public void setCraftObjectInTimeInfoList(List<craftObjectInTimeSimpleInfo> newCraftObjectInTimeSimpleInfoList)
    {
        // Null counts as an empty list. Saved work is added to what is already running and doesn't
        // replace it.
        foreach (var saved in newCraftObjectInTimeSimpleInfoList ?? [])
            craftObjectInTimeInfoList.Add(new()
            {
                objectName = saved.objectName, objectCategoryName = saved.objectCategoryName, amount = saved.amount,
                timeToCraftObject = saved.timeToCraftObject, objectCreatedOnWorkbench = saved.objectCreatedOnWorkbench, workbenchID = saved.workbenchID,
            });
        StartRoutine(ref restoring, GoOn());
    }

    IEnumerator<Wait> GoOn()
    {
        yield return Wait.Seconds(Pause);
        // Only work without a routine is started, so nothing runs twice. FindAll gives a separate
        // list, which stays intact when finished work removes itself from the original.
        foreach (var work in craftObjectInTimeInfoList.FindAll(work => work.craftObjectCoroutine is null))
            StartRoutine(ref work.craftObjectCoroutine, Work(work));
    }

    IEnumerator<Wait> Work(craftObjectInTimeInfo work)
    {
        // One countdown for the whole amount: 4 objects at 2.5 seconds each take 10, and all are
        // made at the end. With 0 seconds the loop is skipped.
        float left = work.timeToCraftObject * work.amount;
        ShowRow(work, left);
        while (left > 0)
        {
            // Work that found no free row runs on unseen.
            if (work.currentCraftingObjectButtonInfo is { } row)
            {
                // At most one decimal: 7.26 shows as "7.3" and 7 as "7".
                row.amountAvailableToCreateText?.Text = left.ToString("0.#", CultureInfo.InvariantCulture);
                row.objectSlider?.SetQuietly(left);
            }
            yield return Wait.Frame;
            left -= Time.FrameTime;
        }
        // Uses the bench noted at the start, not the one where he stands now. The result is the
        // number made, 0 when it failed.
        int made = Make(work.amount, work.objectCategoryName, work.objectName, work.objectCreatedOnWorkbench, work.workbenchID);
        // Removed before the events and the redrawing, so that both find only work that is still
        // going on.
        craftObjectInTimeInfoList.Remove(work);
        work.currentCraftingObjectButtonInfo?.Clear();
        // With the menu closed only failure is reported, through an event of its own.
        if (!menuOpened)
        {
            if (made == 0) eventOnWorkFailedUnseen.Call(Say(messageOnUnableToCreateObject, work.objectName));
            yield break;
        }

        if (made > 0) eventOnObjectCreated.Call(Say(messageOnObjectCreated, work.objectName, made));
        else eventOnObjectNotCreated.Call(Say(messageOnUnableToCreateObject, work.objectName));
        ShowAgain();
    }

    void ShowRow(craftObjectInTimeInfo work, float seconds)
    {
        // Saved work can start before the menu was ever shown, so its elements are asked for
        // before the rows are filled.
        checkSpawnUIElements();
        Fill(currentCraftObjectInTimeInfoList, craftObjectsInTimePanelListElementPrefab, craftObjectsInTimePanelList, craftObjectInTimeInfoList.Count);
        if (currentCraftObjectInTimeInfoList.Find(row => !row.objectAssigned) is not { } free) return;

        work.currentCraftingObjectButtonInfo = free;
        free.Show(work.objectCategoryName, work.objectName, mainCraftingSystem?.getInventoryObjectIconByName(work.objectName), "");
        // The slider's upper bound is the whole time, so it starts full and runs down to 0 with
        // the seconds left.
        free.objectSlider?.Most = seconds;
    }

    /// <summary>Something that is being made.</summary>
    public class craftObjectInTimeInfo
    {
        public string objectName = "", objectCategoryName = "";
        public int amount;
        /// <summary>Seconds for each.</summary>
        public float timeToCraftObject;
        public bool objectCreatedOnWorkbench;
        public int workbenchID;
        /// <summary>
        /// Null when no row was free, which Work checks in each frame.
        /// </summary>
        public craftingObjectButtonInfo currentCraftingObjectButtonInfo;
        public Routine craftObjectCoroutine;
    }
}
