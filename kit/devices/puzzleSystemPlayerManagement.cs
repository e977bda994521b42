namespace Qorvel;

/// <summary>Whether a character is busy with a puzzle.</summary>
public class puzzleSystemPlayerManagement : Behaviour;
