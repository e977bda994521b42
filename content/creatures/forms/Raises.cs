namespace HollowHunt;

/// <summary>Goes with its head low, and raises it to whoever stands before it.</summary>
/// <param name="Lifts">The bones that do so, the first one first, and degrees by which each comes up.</param>
public sealed record Raises(params (string Bone, float Up)[] Lifts) : Form;
