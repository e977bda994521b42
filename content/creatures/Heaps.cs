namespace HollowHunt;

/// <summary>Feels ankles, and nothing above itself; whenever somebody has stepped up out of its reach, it heaps itself up a hand higher.</summary>
/// <param name="Locks">The bones of its hair, which come late.</param>
/// <param name="Low">Metres that it is high at first, and at last.</param>
public sealed record Heaps(string[] Locks, float Low, float High) : Form;
