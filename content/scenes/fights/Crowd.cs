/*
 * Puts the same twenty fighters into two scenes. The first takes ground, surroundings and player
 * from Duel.Build. The second takes only the surroundings and lays its own ground, since its
 * players come from a manager that splits the screen.
 */
namespace HollowHunt;

/// <summary>Sixteen against the player and his four friends, to see whether he still finds his way among bars, numbers and signs.</summary>
public static class Crowd
{
    public static readonly SceneRecipe Recipe = new("Crowd", () =>
        [.. Stage.Day(), .. Duel.Build(), .. Fighters()]);

    /// <summary>With half a screen for each of two players.</summary>
    public static readonly SceneRecipe ForTwo = new("Crowd for two", () =>
    [
        .. Stage.Day(), new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] }, .. Duel.Around(Duel.Skills),
        new("Players")
        {
            new playerCharactersManager
            {
                // This name must match the one in the list of camera states, and the number of
                // players must agree as well.
                configureLocalMultiplayerCharactersOnAwake = true, numberOfPlayersOnAwake = 2, cameraStateNameOnAwake = "Halves",
                extraPlayerPrefab = PlayerTemplate.Make(fromBehind: true, capabilities: Duel.Skills), newPlayerPositionOffset = new(2, 0, 0),
                splitReferenceResolution = new(1200, 1080),
                cameraStatesList =
                [
                    new()
                    {
                        Name = "Halves", numberfOfPlayers = 2, cameraInfoList = [new() { newW = .5f, newH = 1 }, new() { newX = .5f, newW = .5f, newH = 1 }]
                    }
                ],
            },
        },
        .. Fighters(),
    ]);

    /// <summary>
    /// Enemies stand in two rows of eight: number 10 is at x -2.6, z 11.4. They face the four
    /// friends at z 2.
    /// </summary>
    static IEnumerable<SceneObject> Fighters() =>
    [
        .. Enumerable.Range(0, 16).Select(i => Made(i, isFriend: false, new(i % 8 * 1.7f - 6, 0, 9 + i / 8 * 2.4f), 180)),
        .. Enumerable.Range(0, 4).Select(i => Made(i, isFriend: true, new(i * 1.8f - 2.7f, 0, 2), 0)),
    ];

    static SceneObject Made(int number, bool isFriend, Vector3 place, float heading)
    {
        SceneObject whole = Fighter.Make(Weapons[number % Weapons.Length], isFriend, place, heading);
        // Searches inactive objects too, as the fighter may not be awake yet.
        whole.GetBelow<Fighter>(inactiveToo: true).seeks = true;
        return whole;
    }

    /// <summary>
    /// Goes round by number, so half of the enemies have bare fists, and four each an axe and a
    /// spear.
    /// </summary>
    static readonly string[] Weapons = [Fighter.Fists, Axe.Thing.Name, Fighter.Fists, Spear.Thing.Name];
}
