namespace HollowHunt;

/// <summary>Feels ankles, and nothing above itself; whenever somebody has stepped up out of its reach, it comes a hand higher out of the floor.</summary>
/// <param name="Locks">The bones of its hair, which come late.</param>
/// <param name="Low">Metres that it is high at first, and at last.</param>
/// <param name="Whole">Metres of it that there are, with its neck: above that, all of it grows.</param>
/// <param name="Neck">Metres of those that stay in its head until they are needed, so that nobody on the floor below sees them.</param>
public sealed record Heaps(string[] Locks, float Low, float High, float Whole, float Neck) : Form;
