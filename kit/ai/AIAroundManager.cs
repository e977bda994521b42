namespace Qorvel;

/// <summary>Spreads the AI characters that gather around one target.</summary>
public class AIAroundManager : Behaviour;
