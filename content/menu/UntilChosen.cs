namespace HollowHunt;

/// <summary>Says what to do, for as long as nothing is chosen.</summary>
public class UntilChosen : Behaviour
{
    public PopupRandomMap popup;

    protected override void OnFrame() => Get<CanvasGroup>().Opacity = popup.CanChoose ? 1 : 0;
}
