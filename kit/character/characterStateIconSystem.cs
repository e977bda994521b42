namespace Qorvel;

/// <summary>Icons over an AI character that tell its state.</summary>
public class characterStateIconSystem : Behaviour
{
    public void setCharacterStateIcon(string stateName) { }
    public void disableCharacterStateIcon() { }
    public void checkCharacterStateIconForViewChange() { }
}
