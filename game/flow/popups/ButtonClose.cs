/// <summary>Closes the popup that it sits in.</summary>
public class ButtonClose : Behaviour
{
    Popup popup;

    protected override void OnCreate() => popup = Transform.Parent?.Parent?.GetBelow<Popup>();

    public void OnClick() => popup?.Close();
}
