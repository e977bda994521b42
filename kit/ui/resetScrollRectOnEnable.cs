namespace Qorvel;

/// <summary>Has a list begin at the same place whenever it is shown.</summary>
public class resetScrollRectOnEnable : Behaviour
{
    public bool resetEnabled = true;
    public bool useVerticalPosition;
    public float positionValue;
    public bool showDebugPrint;
    public ScrollView mainScrollRect;

    Routine resetting;

    protected override void OnEnable()
    {
        if (resetEnabled) resetRectTransform();
    }

    public void resetRectTransform()
    {
        if (SceneObject.ActiveInScene) StartRoutine(ref resetting, Reset());
    }

    IEnumerator<Wait> Reset()
    {
        Log.If(showDebugPrint, "reseting rect transform");
        // its content is laid out by then
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (mainScrollRect == null) yield break;

        if (useVerticalPosition) mainScrollRect.VerticalPosition = positionValue;
        else mainScrollRect.HorizontalPosition = positionValue;
    }
}
