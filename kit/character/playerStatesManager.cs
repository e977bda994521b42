namespace Qorvel;

/// <summary>How a player fights and what it controls: its current modes.</summary>
public class playerStatesManager : Behaviour
{
    public bool useRandomPlayerModeOnStart;

    [RunTime] public string currentPlayersModeName = "";

    public void checkUseRandomPlayerModeOnStart() { }
    public void setDefaultPlayersModeAsCurrentOne() { }
}
