namespace HollowHunt;

/// <summary>How well somebody of the AI fights.</summary>
/// <param name="Strength">Of his blows; 1 for that of the player's.</param>
/// <param name="Rests">Seconds between his rows of blows.</param>
/// <param name="Patience">Blows that he takes one after the other before he covers himself; heavy ones count twice.</param>
/// <param name="Firmness">Damage below which nothing keeps him from a blow that he has drawn back for.</param>
/// <param name="Nimble">How often he steps back from a blow that begins while he has nothing else to do, from 0 to 1.</param>
/// <param name="Life">What he can lose before he dies; a player has 100.</param>
public sealed record Skill(float Strength, Vector2 Rests, int Patience, float Firmness = 0, float Nimble = 0, float Life = 100)
{
    /// <summary>How far his shots go astray; 1 for a good shot.</summary>
    public float Sway { get; init; } = 1;

    public static readonly Skill
        /// <summary>Whoever strikes without a thought beats him.</summary>
        Clumsy = new(.6f, new(1.8f, 3), int.MaxValue) { Sway = 1.8f }, Steady = new(1, new(1, 2), 2, 24, .45f, 115);
}
