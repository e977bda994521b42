namespace HollowHunt;

/// <summary>Makes room for the pause menu, and a clock for the result.</summary>
public class HiddenWhilePaused : Behaviour
{
    public SurvivalObjective clock;

    protected override void OnFrame()
    {
        bool shows = Time.Scale != 0 && clock is not { objectiveActive: false };
        var group = Get<CanvasGroup>();
        group.Opacity = shows ? 1 : 0;
        group.Interactable = group.TakesPointer = shows;
    }
}
