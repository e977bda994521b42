namespace Qorvel;

/// <summary>What every part of the kit asks for: the main player, the scene's managers, characters, small sums.</summary>
public static partial class Qorvel_Utils;
