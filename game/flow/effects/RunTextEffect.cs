using System.Globalization;

/// <summary>A number that counts up to its value.</summary>
public class RunTextEffect : GameEffect
{
    Label text;

    Label Text => text ??= Get<Label>();

    public override void Prepare()
    {
        Tween.StopAll(this);
        Text.Text = "";
    }

    public override void DoEffect() { }

    public void RunText(int value, float time) =>
        Tween.Run(this, 0, value, time, number => Text.Text = number.ToString("0.00", CultureInfo.InvariantCulture));
}
