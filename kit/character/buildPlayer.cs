namespace Qorvel;

/// <summary>Turns a model into a character.</summary>
public class buildPlayer : Behaviour;
