namespace Qorvel;

/// <summary>A player's missions and how far they have come.</summary>
public class objectiveLogSystem : Behaviour
{
    public void updateUIElements() { }
}
