namespace Qorvel;

/// <summary>The team for which a character fights when combat goes by turns.</summary>
public class turnBasedCombatTeamInfo : Behaviour;
