/*
 * Shows one panel in two forms: a message with an OK button, or a question with yes and no. Both
 * go through Show, which plays the appearing effect, fills the texts and switches the buttons.
 * ShowYesNo then adds the answers' texts and keeps the action that OnYes runs before it closes the
 * panel.
 */
namespace Mirthwell;

/// <summary>A question with two answers, or a message with one.</summary>
public class PopupConfirm : Behaviour
{
    public SceneObject popupBody;
    public Button btnYes, btnNo, btnOK;
    public Label title, mess, txtYes, txtNo;

    Action yesAction;

    public void ShowOK(string titleText, string message)
    {
        Show(titleText, message, 0, asks: false);
    }

    public void ShowYesNo(string titleText, string message, string yes, string no, Action onYes)
    {
        Show(titleText, message, .7f, asks: true);
        txtYes.Text = yes;
        txtNo.Text = no;
        yesAction = onYes;
    }

    public void Close() => EasyEffect.Appear(popupBody, 1, 0, .1f, 1.2f);

    public void OnYes()
    {
        yesAction?.Invoke();
        Close();
    }

    void Show(string titleText, string message, float startScale, bool asks)
    {
        EasyEffect.Appear(popupBody, startScale, 1, .1f, 1.2f);
        title.Text = titleText;
        mess.Text = message;
        btnYes.SceneObject.Active = btnNo.SceneObject.Active = asks;
        btnOK.SceneObject.Active = !asks;
    }
}
