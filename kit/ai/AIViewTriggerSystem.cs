namespace Qorvel;

/// <summary>The space before an AI character's eyes: whoever comes in is a suspect.</summary>
public class AIViewTriggerSystem : Behaviour;
