namespace Qorvel;

/// <summary>Whether a character is busy with a padlock.</summary>
public class padlockSystemPlayerManagement : Behaviour;
