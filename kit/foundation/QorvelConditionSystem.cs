namespace Qorvel;

/// <summary>The condition that a character has to meet at present.</summary>
public class QorvelConditionSystem : Behaviour;
