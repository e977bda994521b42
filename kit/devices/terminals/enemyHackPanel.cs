namespace Qorvel;

/// <summary>A panel on the body of somebody who can be hacked.</summary>
public class enemyHackPanel : Behaviour
{
    /// <summary>Seconds until the panel goes back in.</summary>
    const float Closes = 1;

    public SceneObject hackPanel;
    public hackTerminal hackTerinalManager;
    public EventList startHackFunction = new(), correctHackedlyFunction = new(), incorrectlyHackedFunction = new();

    [RunTime] public bool usingDevice;

    protected override void OnStart() => hackTerinalManager ??= hackPanel?.Get<hackTerminal>();

    public void activateHackPanel(bool state)
    {
        if (hackTerinalManager is null) return;

        usingDevice = state;
        if (!state)
        {
            hackTerinalManager.stopHacking();
            return;
        }

        startHackFunction.Call();
        hackTerinalManager.activeHack();
    }

    public void setCorrectlyHackedState() => setHackResult(true);
    public void setIncorrectlyHackedState() => setHackResult(false);
    public void setHackResult(bool state) => (state ? correctHackedlyFunction : incorrectlyHackedFunction).Call();

    public void disablePanelHack()
    {
        StartRoutine(Soon());

        IEnumerator<Wait> Soon()
        {
            yield return Wait.Seconds(Closes);
            hackTerinalManager.moveHackTerminal(false);
        }
    }
}
