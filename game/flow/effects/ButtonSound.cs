/// <summary>Gives a sound to every button below that has none from a nearer one.</summary>
public class ButtonSound : Behaviour
{
    public Sound buttonSound;

    bool addedSound;

    protected override void OnEnable()
    {
        if (addedSound) return;

        addedSound = true;
        foreach (var button in GetAllBelow<Button>(inactiveToo: true))
            if (button.GetAbove<ButtonSound>() == this) button.Clicked.AddListener(PlayButtonSound);
    }

    public void PlayButtonSound() => AudioSystem.Play(buttonSound);
}
