namespace HollowHunt;

/// <summary>Carries a lamp by which it sees, and puts it out while it has lost somebody.</summary>
public sealed record Shines : Form;
