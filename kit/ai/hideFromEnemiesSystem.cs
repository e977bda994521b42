/*
 * Keeps characters inside a trigger zone out of the AI's sight. Trigger events and the two public
 * add and remove methods all lead to addOrRemoveCharacterFromHiddenZone, which lists a character
 * through Take or drops him through Release. While someone is listed, OnFrame goes through the
 * list and lets Watch switch him between Hide and Reveal by posture, discovery and what others
 * have done to his visibility. OnPhysicsStep and OnTriggerStay date each entry, so that a
 * character who leaves without an exit event is released too.
 */
namespace Qorvel;

/// <summary>Grass, shadows and the like: whoever is within can't be seen by the AI, perhaps only while crouching.</summary>
public class hideFromEnemiesSystem : Behaviour
{
    public int layerToCharacters;
    /// <summary>Seconds for which somebody who was discovered stays visible at least.</summary>
    public float timeDelayToHidenAgainIfDiscovered;
    public float checkIfCharacterCanBeHiddenAgainRate = .5f;
    /// <summary>Hiding makes all pursuers lose the trail.</summary>
    public bool loseTrackOfPlayerByAIOnTriggerEnterEnabled;
    public bool reactivatePlayerColliderOnExitTrigger;
    public bool characterNeedToCrouch;
    public bool useCharacterStateIcon;
    public string visibleCharacterStateName = "Visible", notVisibleCharacterStateName = "Not Visible";

    [RunTime] public List<hiddenCharacterInfo> hiddenCharacterInfoList = [];
    /// <summary>
    /// Mirrors whether the list holds anybody, so that OnFrame and OnTriggerStay cost next to
    /// nothing in an empty zone. Whatever changes the list has to bring it up to date.
    /// </summary>
    [RunTime] public bool charactersOnHiddenList;

    /// <summary>Physics steps; whoever comes back here is seen in the next one.</summary>
    const int StepsToLeave = 3;

    /// <summary>
    /// Only differences to seenInStep count, never the value itself.
    /// </summary>
    int step;

    protected override void OnTriggerEnter(Collider other) => addOrRemoveCharacterFromHiddenZone(other.SceneObject, true);
    protected override void OnTriggerExit(Collider other) => addOrRemoveCharacterFromHiddenZone(other.SceneObject, false);
    protected override void OnPhysicsStep() => step++;

    protected override void OnTriggerStay(Collider other)
    {
        if (charactersOnHiddenList && IndexOf(other.SceneObject) is var index and >= 0) hiddenCharacterInfoList[index].seenInStep = step;
    }

    protected override void OnDisable()
    {
        // Without this, whoever is listed would stay invisible to the AI after the zone is
        // switched off. It runs backwards because Release removes the entry.
        for (int i = hiddenCharacterInfoList.Count - 1; i >= 0; i--) Release(i);
        charactersOnHiddenList = false;
    }

    protected override void OnFrame()
    {
        if (!charactersOnHiddenList) return;

        for (int i = hiddenCharacterInfoList.Count - 1; i >= 0; i--)
        {
            // A destroyed character is just dropped, since nothing is left to show again. While
            // his collider is off, Math.Max keeps moving seenInStep up to the present, which gives
            // him the full StepsToLeave once it is on again, and leaves int.MaxValue as it is.
            var info = hiddenCharacterInfoList[i];
            if (info.characterGameObject == null) hiddenCharacterInfoList.RemoveAt(i);
            // who falls, drives or sits in a locker is switched off, and may come back elsewhere
            else if (info.characterGameObject.Get<Collider>() is { ActiveAndEnabled: false }) info.seenInStep = Math.Max(info.seenInStep, step);
            else if (step - info.seenInStep > StepsToLeave) Release(i);
            else Watch(info, i);
        }
        charactersOnHiddenList = hiddenCharacterInfoList.Count > 0;
    }

    /// <summary>
    /// Who is added from outside and never touches the trigger keeps seenInStep at int.MaxValue, so
    /// he doesn't time out and stays until he is removed, destroyed or the zone is disabled.
    /// </summary>
    public void addCharacterFromHiddenZone(SceneObject character) => addOrRemoveCharacterFromHiddenZone(character, true);
    public void removeCharacterFromHiddenZone(SceneObject character) => addOrRemoveCharacterFromHiddenZone(character, false);
    /// <summary>
    /// True for everybody on the list, also while he is revealed for standing up or being
    /// discovered.
    /// </summary>
    public bool isCharacterHiddenOnZone(SceneObject character) => IndexOf(character) >= 0;

    public void setCharacterState(string stateName, int characterIndex)
    {
        // The index must still be valid, so Release calls this before it removes the entry.
        if (useCharacterStateIcon) hiddenCharacterInfoList[characterIndex].playerControllerManager.setCharacterStateIcon(stateName);
    }

    public void addOrRemoveCharacterFromHiddenZone(SceneObject character, bool entering)
    {
        // Leaving passes the same test as entering: a character whose layer has changed meanwhile
        // isn't released here but by the step count in OnFrame.
        if (character == null || !Layers.Has(layerToCharacters, character.Layer) || character.Get<playerComponentsManager>() is not { } hub) return;

        int index = IndexOf(character);
        // A second entry or a second exit does nothing, so one character has one entry at most.
        if (entering && index < 0) Take(character, hub);
        else if (!entering && index >= 0) Release(index);
        charactersOnHiddenList = hiddenCharacterInfoList.Count > 0;
    }

    int IndexOf(SceneObject character) => hiddenCharacterInfoList.FindIndex(i => ReferenceEquals(i.characterGameObject, character));

    void Take(SceneObject character, playerComponentsManager hub)
    {
        hiddenCharacterInfo info = new()
        {
            name = character.Name, characterGameObject = character, playerControllerManager = hub.mainPlayerController,
            factionManager = hub.mainCharacterFactionManager,
            mainHideCharacterFixedPlaceSystemPlayerManagement = hub.mainHideCharacterFixedPlaceSystemPlayerManagement,
        };
        hiddenCharacterInfoList.Add(info);
        // Posture isn't asked here. If he has to crouch and stands, Watch reveals him when OnFrame
        // next gets to him.
        Hide(info, hiddenCharacterInfoList.Count - 1);
    }

    void Release(int index)
    {
        var info = hiddenCharacterInfoList[index];
        info.playerControllerManager.setVisibleToAIState(true);
        info.mainHideCharacterFixedPlaceSystemPlayerManagement?.setPlayerHidingOnFreeZoneState(false);
        info.mainHideCharacterFixedPlaceSystemPlayerManagement?.setCurrentHideFromEnemiesSystem(null);
        setCharacterState(visibleCharacterStateName, index);
        hiddenCharacterInfoList.RemoveAt(index);
        if (reactivatePlayerColliderOnExitTrigger) info.playerControllerManager.reactivateColliderIfPossible();
    }

    void Watch(hiddenCharacterInfo info, int index)
    {
        var character = info.playerControllerManager;
        // True only where crouching is demanded and he doesn't; elsewhere posture never reveals
        // anybody.
        bool stands = characterNeedToCrouch && !character.isCrouching();
        // has only left the grass beside this
        if (info.hidden && !stands && info.mainHideCharacterFixedPlaceSystemPlayerManagement is { playerHidingOnFreeZone: false })
        {
            Hide(info, index);
            return;
        }

        // Paces only the checks of someone who is revealed; a hidden one is looked at in every
        // frame.
        bool isDue = Time.Now > info.lastTimeCheckIfCharacterCanBeHiddenAgain + checkIfCharacterCanBeHiddenAgainRate;
        // others may have shown the character, for a shot or a blow
        if (info.hidden ? !stands && !character.isCharacterInVisibleState() : !isDue && info.canBeHidden != stands) return;

        (info.lastTimeCheckIfCharacterCanBeHiddenAgain, info.canBeHidden) = (Time.Now, !stands);
        if (info.hidden)
        {
            Reveal(info, index);
            return;
        }

        // Each check that finds him detected restarts the delay. Last detected at 10 with a delay
        // of 3, he is hidden by the first check after 13, if his posture allows it.
        if (info.factionManager is { } sides && sides.isCharacterDetectedAsEnemyByOtherFaction(info.characterGameObject)) info.lastTimeDiscovered = Time.Now;
        else if (!stands && Time.Now > info.lastTimeDiscovered + timeDelayToHidenAgainIfDiscovered) Hide(info, index);
    }

    void Hide(hiddenCharacterInfo info, int index)
    {
        info.playerControllerManager.setVisibleToAIState(false);
        info.mainHideCharacterFixedPlaceSystemPlayerManagement?.setCurrentHideFromEnemiesSystem(this);
        info.mainHideCharacterFixedPlaceSystemPlayerManagement?.setPlayerHidingOnFreeZoneState(true);
        // canBeHidden is set along with hidden, so that both agree with each other until Watch
        // checks again.
        info.hidden = info.canBeHidden = true;
        info.lastTimeHidden = Time.Now;
        setCharacterState(notVisibleCharacterStateName, index);
        // Happens at every Hide, so also when he vanishes again after being discovered, not just
        // on entering.
        if (loseTrackOfPlayerByAIOnTriggerEnterEnabled) Qorvel_Utils.removeTargetFromAIEnemyList(info.characterGameObject);
    }

    void Reveal(hiddenCharacterInfo info, int index)
    {
        info.playerControllerManager.setVisibleToAIState(true);
        info.hidden = false;
        setCharacterState(visibleCharacterStateName, index);
    }

    /// <summary>Somebody within.</summary>
    public class hiddenCharacterInfo
    {
        public string name;
        public SceneObject characterGameObject;
        public playerController playerControllerManager;
        public characterFactionManager factionManager;
        public hideCharacterFixedPlaceSystemPlayerManagement mainHideCharacterFixedPlaceSystemPlayerManagement;
        /// <summary>
        /// What this zone has last set, and whether his posture allowed hiding at the last check.
        /// </summary>
        public bool hidden, canBeHidden;
        /// <summary>Never, for who was put in here without being here.</summary>
        internal int seenInStep = int.MaxValue;
        /// <summary>
        /// Negative infinity means not discovered yet: any delay added to it is still in the past,
        /// so the first hiding after a reveal isn't held up.
        /// </summary>
        public float lastTimeHidden, lastTimeDiscovered = float.NegativeInfinity, lastTimeCheckIfCharacterCanBeHiddenAgain;
    }
}
