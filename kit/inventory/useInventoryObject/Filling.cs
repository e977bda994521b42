using Qorvel.Audio;

namespace Qorvel;

/// <remarks>Counts what it was given, and works once it has all.</remarks>
public partial class useInventoryObject
{
    public List<inventoryObjectNeededInfo> inventoryObjectNeededList = [];
    /// <summary>Units besides those in the list.</summary>
    public int numberOfObjectsNeeded;

    public EventList unlockFunctionCall = new();
    /// <summary>When it was complete already in a saved game.</summary>
    public bool useUnlockEventFromLoadingGame;
    public EventList unlockEventFromLoadingGame = new();
    public bool useEventOnUnlockWithDelay;
    public EventList eventOnUnlockWithDelay = new();
    /// <summary>Seconds of real time.</summary>
    public float delayToActivateEvent;

    /// <summary>Said below what was said of the last thing.</summary>
    public string objectUsedMessage = "";
    public bool enableObjectWhenActivate;
    public SceneObject objectToEnable;
    public bool useAnimation;
    public SceneObject objectWithAnimation;
    public string animationName = "";
    public bool disableObjectActionAfterUse;

    /// <summary>It has all that it wanted.</summary>
    [RunTime] public bool objectUsed;
    [RunTime] public int numberOfObjectsUsed;
    /// <summary>How many units it got last.</summary>
    [RunTime] public int currentAmountUsed;
    [RunTime] public string currentObjectUsedMessage = "";
    /// <summary>What comes from outside has a name alone.</summary>
    [RunTime] public bool forceUseObjectNeededNameActive;

    Routine delayed;

    public void useObject(int amountUsed, string objectName, SceneObject objectNeeded)
    {
        if (objectUsed) return;

        foreach (var need in inventoryObjectNeededList)
            if (!need.objectUsed && need.Is(objectNeeded, objectName, forceUseObjectNeededNameActive)) Fill(need, amountUsed);
        if (numberOfObjectsUsed >= numberOfObjectsNeeded) Solve(fromLoading: false);
    }

    /// <summary>One unit, whatever the amount.</summary>
    public void useObjectAmountExternallyByName(string objectName, int amount) => useSingleObjectExternallyByName(objectName);

    public void useSingleObjectExternallyByName(string objectName)
    {
        if (string.IsNullOrEmpty(objectName)) return;

        forceUseObjectNeededNameActive = true;
        useObject(1, objectName, null);
        forceUseObjectNeededNameActive = false;
    }

    public void solveThisInventoryObject() => Solve(fromLoading: false);
    public void solveThisInventoryObjectFromLoadingGame() => Solve(useUnlockEventFromLoadingGame);

    public bool isInventoryPlaceUsed() => objectUsed;
    public int getCurrentAmountUsed() => currentAmountUsed;
    public string getObjectUsedMessage() => currentObjectUsedMessage;

    /// <summary>How many of each.</summary>
    public List<int> Given => inventoryObjectNeededList.ConvertAll(need => need.amountOfObjectsUsed);

    public void Recall(List<int> given)
    {
        for (int i = 0; i < Math.Min(given.Count, inventoryObjectNeededList.Count); i++)
            if (given[i] > 0) Fill(inventoryObjectNeededList[i], given[i], isHeard: false);
        if (numberOfObjectsUsed > 0 && numberOfObjectsUsed >= numberOfObjectsNeeded) solveThisInventoryObjectFromLoadingGame();
    }

    void PrepareNeeds()
    {
        foreach (var need in inventoryObjectNeededList)
        {
            numberOfObjectsNeeded += need.amountNeeded;
            if (need.usedObjectSound != null) (need.usedObjectAudioElement ??= new()).clip = need.usedObjectSound;
            if (mainAudioSource != null && need.usedObjectAudioElement is { } sound) (sound.audioSource, sound.audioSourceAssigned) = (mainAudioSource, true);
        }
    }

    void Fill(inventoryObjectNeededInfo need, int amount, bool isHeard = true)
    {
        // more than was wanted makes up for nothing else
        numberOfObjectsUsed += Math.Min(amount, need.Missing);
        need.amountOfObjectsUsed += amount;
        need.objectUsed = need.Missing <= 0;
        currentAmountUsed = amount;
        if (need.objectUsed && need.useEventOnObjectsPlaced) need.eventOnObjectsPlaced.Call();

        for (int i = 0; i < need.inventoryObjectNeededList.Count && i < need.amountOfObjectsUsed; i++)
            if (!need.inventoryObjectNeededList[i].objectActivated) need.inventoryObjectNeededList[i].Place(need.objectNeeded);
        currentNumberOfObjectsNeeded = need.Missing;
        currentObjectUsedMessage = need.objectUsedMessage;
        if (need.useObjectSound && isHeard) AudioPlayer.PlayOneShot(need.usedObjectAudioElement, SceneObject);
    }

    void Solve(bool fromLoading)
    {
        if (objectUsedMessage != "")
            currentObjectUsedMessage = currentObjectUsedMessage == "" ? objectUsedMessage : $"{currentObjectUsedMessage}\n{objectUsedMessage}";
        (fromLoading ? unlockEventFromLoadingGame : unlockFunctionCall).Call();
        if (deviceStringActionManager is { } prompt && prompt != null)
        {
            if (disableObjectActionAfterUse)
            {
                prompt.showIcon = false;
                if (mainCollider != null) mainCollider.Enabled = false;
                SendAway();
            }
            else Say(previousAction);
        }
        if (useAnimation) Play(objectWithAnimation, animationName);
        objectUsed = !canBeReUsed;
        if (enableObjectWhenActivate && objectToEnable != null) objectToEnable.Active = true;
        if (useEventOnUnlockWithDelay && SceneObject.ActiveInScene) StartRoutine(ref delayed, CallLater());
        if (!canBeReUsed) return;

        numberOfObjectsUsed = 0;
        foreach (var need in inventoryObjectNeededList) (need.objectUsed, need.amountOfObjectsUsed) = (false, 0);
    }

    IEnumerator<Wait> CallLater()
    {
        yield return Wait.RealSeconds(delayToActivateEvent);
        eventOnUnlockWithDelay.Call();
    }

    static void Play(SceneObject owner, string clip)
    {
        if (owner != null) owner.Get<ClipPlayer>()?.Play(clip);
    }

    /// <summary>Something that is wanted.</summary>
    public class inventoryObjectNeededInfo
    {
        public string Name = "New Object";
        /// <summary>Its model.</summary>
        public SceneObject objectNeeded;
        public bool useObjectNeededName;
        public string objectNeededName = "";
        public int amountNeeded;
        /// <summary>The prompt while it is next, with how many are missing.</summary>
        public bool useObjectAction;
        public string objectAction = "";
        public string objectUsedMessage = "";
        public bool useEventOnObjectsPlaced;
        public EventList eventOnObjectsPlaced = new();
        public bool useObjectSound;
        public Sound usedObjectSound;
        public AudioElement usedObjectAudioElement;
        /// <summary>What is seen of each unit.</summary>
        public List<inventoryElementNeededInfo> inventoryObjectNeededList = [];

        [RunTime] public bool objectUsed;
        [RunTime] public int amountOfObjectsUsed;

        internal int Missing => amountNeeded - amountOfObjectsUsed;
        internal bool Is(SceneObject model, string name, bool byName = false) =>
            useObjectNeededName || byName ? objectNeededName == name : model != null && model == objectNeeded;
    }

    public class inventoryElementNeededInfo
    {
        /// <summary>A copy of the model appears there.</summary>
        public bool instantiateObject;
        public Transform placeForObject;
        public bool enableObject;
        public SceneObject objectToEnable;
        public bool useEventOnObjectPlaced;
        public EventList eventOnObjectPlaced = new();
        public bool useAnimation;
        public SceneObject objectWithAnimation;
        public string animationName = "";

        [RunTime] public bool objectActivated;

        internal void Place(SceneObject model)
        {
            objectActivated = true;
            if (instantiateObject && model != null && placeForObject != null) model.Clone(placeForObject.Position, placeForObject.Rotation);
            else if (enableObject && objectToEnable != null) objectToEnable.Active = true;
            if (useEventOnObjectPlaced) eventOnObjectPlaced.Call();
            if (useAnimation) Play(objectWithAnimation, animationName);
        }
    }
}
