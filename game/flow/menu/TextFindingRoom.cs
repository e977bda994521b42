/// <summary>A text with dots that come and go.</summary>
public class TextFindingRoom : GameEffect
{
    const int MostDots = 3;

    public string displayText = "Finding Room";
    public float delay = .2f;

    Label text;
    Routine dots;

    public override void Prepare()
    {
        text = Get<Label>();
        text.Text = "";
    }

    public override void DoEffect() => StartRoutine(ref dots, ShowDots());

    IEnumerator<Wait> ShowDots()
    {
        // i runs 0, 1, 2 and wraps to 0, so the text shows one, two and three dots and then one
        // again, a step every delay seconds.
        for (int i = 0; ; i = (i + 1) % MostDots)
        {
            text.Text = displayText + new string('.', i + 1);
            yield return Wait.Seconds(delay);
        }
    }
}
