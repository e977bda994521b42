namespace Qorvel;

/// <summary>What a character does while it stands still: one manner after another, until it moves.</summary>
public class playerIdleSystem : Behaviour
{
    public bool idleEnabledAtStart = true;
    public bool playRandomIdle;
    public List<idleInfo> idleInfoList = [];
    public EventList eventOnStartIdle = new();
    public EventList eventOnStopIdle = new();
    public playerController mainPlayerController;

    /// <summary>Stays on while movement interrupts it.</summary>
    [RunTime] public bool idleActive;
    [RunTime] public int currentIdleInfoIndex;

    idleInfo currentIdleInfo;
    Routine idleCoroutine;
    bool interrupted;

    protected override void OnStart()
    {
        if (idleEnabledAtStart) activateIdle();
    }

    protected override void OnPhysicsStep()
    {
        if (!idleActive || mainPlayerController == null) return;

        // the dead don't fidget either
        bool moves = mainPlayerController.isPlayerUsingInput() || mainPlayerController.isDead;
        // a routine that ended with its object has to be begun again
        if (!moves && (interrupted || idleCoroutine is not { IsRunning: true }))
        {
            currentIdleInfoIndex = 0;
            activateIdle();
        }
        else if (moves && !interrupted)
        {
            deactivateIdle();
            idleActive = interrupted = true;
        }
    }

    public void activateIdle()
    {
        deactivateIdle();
        eventOnStartIdle.Call();
        if (currentIdleInfoIndex >= idleInfoList.Count) return;

        idleActive = true;
        StartRoutine(ref idleCoroutine, Play());
    }

    public void deactivateIdle()
    {
        idleCoroutine?.Stop();
        idleActive = interrupted = false;
        if (currentIdleInfo is not null) currentIdleInfo.currentState = false;
        eventOnStopIdle.Call();
    }

    public void setIdleIndex(int newValue) => currentIdleInfoIndex = newValue >= 0 && newValue < idleInfoList.Count ? newValue : 0;

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            currentIdleInfo = idleInfoList[currentIdleInfoIndex];
            currentIdleInfo.currentState = true;
            currentIdleInfo.eventToSetIdle.Call();
            // a manner without length lasts a frame
            yield return currentIdleInfo.duration > 0 ? Wait.Seconds(currentIdleInfo.duration) : Wait.Frame;

            currentIdleInfo.currentState = false;
            setIdleIndex(playRandomIdle ? Another() : currentIdleInfoIndex + 1);
            eventOnStopIdle.Call();
            eventOnStartIdle.Call();
        }
    }

    /// <summary>Any but the present one, if there is another.</summary>
    int Another() => (currentIdleInfoIndex + Chance.Range(1, idleInfoList.Count)) % idleInfoList.Count;

    public class idleInfo
    {
        public string Name = "";
        /// <summary>Seconds.</summary>
        public float duration;
        public EventList eventToSetIdle = new();

        [RunTime] public bool currentState;
    }
}
