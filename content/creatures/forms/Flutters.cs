namespace HollowHunt;

/// <summary>Flies in wrong curves as high as there is room, and folds its wings where there is none.</summary>
/// <param name="Wings">From the body outwards, those of the left side; the right ones are called the same.</param>
/// <param name="Hangs">What hangs from each of them.</param>
/// <param name="Wide">Metres from the middle to the end of a wing.</param>
public sealed record Flutters(string[] Wings, string[] Hangs, float Wide) : Form;
