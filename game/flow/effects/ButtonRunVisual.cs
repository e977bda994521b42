/// <summary>The run button: there while the player moves, turning while the player runs.</summary>
public class ButtonRunVisual : Behaviour
{
    const float ANIM_TIME = .1f;

    public SceneObject rotate;
    public playerController playerController;

    CanvasGroup canvasGroup;
    bool isMoving;

    protected override void OnCreate()
    {
        canvasGroup = Get<CanvasGroup>();
        canvasGroup.Opacity = 0;
        canvasGroup.Interactable = false;
    }

    protected override void OnFrame()
    {
        if (playerController == null) return;

        rotate.Active = playerController.running;
        if (isMoving == playerController.isMoving) return;

        isMoving = playerController.isMoving;
        canvasGroup.Interactable = isMoving;
        Tween.StopAll(canvasGroup);
        Tween.Run(canvasGroup, canvasGroup.Opacity, isMoving ? 1 : 0, ANIM_TIME, opacity => canvasGroup.Opacity = opacity);
    }
}
