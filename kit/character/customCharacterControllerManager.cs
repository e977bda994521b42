namespace Qorvel;

/// <summary>Switches a character between its human body and others.</summary>
public class customCharacterControllerManager : Behaviour;
