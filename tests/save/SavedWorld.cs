/*
 * Builds the small world the save tests run in: two scenes joined by a door each, with a player, a
 * game manager and a save system that keeps travel stations and options. The constructor registers
 * both scenes and enters the cellar, and Restart does the same after the program was started
 * again, so only what is on disk or in the preferences can carry over. Saves, Game, Player and
 * Known search the current scene on each use, which keeps them valid after a change of scene.
 * Tests add to Known with Learn, save and load through the slot helpers, and read the outcome from
 * KnownIDs.
 */
namespace HollowHunt.Tests;

/// <summary>Two scenes with ways between them, and a player who can save. What they keep are the travel stations they know.</summary>
public abstract class SavedWorld : SaveTest
{
    /// <summary>
    /// Cellar and Attic are places in the build list and also the numbers handed to Scene.
    /// Checkpoint and AutoLoad are slots; Checkpoint must equal the slotBySaveStation given to the
    /// game manager below.
    /// </summary>
    protected const int Cellar = 0, Attic = 1, Checkpoint = 3, AutoLoad = 4;

    /// <summary>
    /// Loads a scene from the constructor, so an override of Scene runs before the constructor body
    /// of its own class.
    /// </summary>
    protected SavedWorld() => Open();

    protected void Open(int scene = Cellar)
    {
        Scenes.BuildList.Add(new("Cellar", () => Scene(Cellar)));
        Scenes.BuildList.Add(new("Attic", () => Scene(Attic)));
        GoTo(scene);
    }

    /// <summary>The program is killed and started again.</summary>
    protected void Restart(int scene = Cellar)
    {
        StartAgain();
        Open(scene);
    }

    protected static void GoTo(int scene)
    {
        Scenes.Load(scene);
        RunFrame();
        RunFrame();
    }

    protected static saveGameSystem Saves => Scenes.Find<saveGameSystem>();
    protected static gameManager Game => Scenes.Find<gameManager>();
    protected static SceneObject Player => Scenes.Find<playerController>().SceneObject;
    protected static List<travelStationUISystem.foundTravelStationInfo> Known => Scenes.Find<travelStationUISystem>().foundTravelStationInfoList;
    protected static string KnownIDs => string.Join(' ', Known.Select(s => s.levelManagerIDToLoad));
    protected static void Learn(int id) => Known.Add(new() { levelManagerIDToLoad = id });

    protected static void Choose(int slot) => Saves.getSaveButtonSelected(Saves.saveGameListElements[slot].button);
    /// <summary>
    /// Leaves the slot chosen, so a saveGame or deleteGame that follows acts on it.
    /// </summary>
    protected static (bool Save, bool Load, bool Delete) Allowed(int slot)
    {
        Choose(slot);
        return (Saves.canSave, Saves.canLoad, Saves.canDelete);
    }

    /// <summary>
    /// Passes over what saveGame answers. A refused save goes unnoticed here, and tests that expect
    /// one check its traces instead.
    /// </summary>
    protected static void SaveIn(int slot)
    {
        Choose(slot);
        Saves.saveGame();
    }

    protected static void Load(int slot)
    {
        Saves.loadGameBySlotIndex(slot);
        RunFrame();
        RunFrame();
    }

    protected virtual IEnumerable<SceneObject> Scene(int number)
    {
        Body body = new() { IsKinematic = true };
        var player = KitCharacter.Make("Player", false, body, new CapsuleCollider());
        var (character, hub) = (player.Transform.Children[0].SceneObject, player.GetBelow<playerComponentsManager>());
        travelStationUISystem stations = new();
        savePlayerOptionsInfo options = new()
        {
            mainPlayerOptionsEditorSystem = new() { optionInfoList = [new() { Name = "Sound", useScrollBar = false, useSlider = true }] }
        };
        saveTravelStationInfo travels = new() { mainTravelStationUISystem = stations };
        saveGameSlot row = new();
        row.buttonInfo = new() { button = new(), icon = new(), chapterName = new(), playTime = new(), saveNumber = new() };
        // Holds a single row. The save system makes the other slots from it, so the names, texts
        // and icon here are what every slot has.
        SceneObject list = new("Slots") {
            new SceneObject("Slot") { row, row.buttonInfo.button, new SceneObject { row.buttonInfo.icon }, new SceneObject { row.buttonInfo.chapterName },
            new SceneObject { row.buttonInfo.playTime }, new SceneObject { row.buttonInfo.saveNumber } } };

        hub.mainTravelStationUISystem = stations;
        hub.mainSaveGameSystem = new()
        {
            isPhysicalSaveStation = false, mainPlayerComponentsManager = hub, saveGameList = list, useEventOnSaveGame = true,
            saveInfoList = [new() { Name = "Stations", saveFileName = "Stations", mainSaveGameInfo = travels },
                new() { Name = "Options", saveFileName = "Options", mainSaveGameInfo = options }],
        };
        player.Add(new SceneObject("Saves") { hub.mainSaveGameSystem, stations, travels, options, options.mainPlayerOptionsEditorSystem });
        player.Add(list);

        // The cellar's door stands at x = 10 and the attic's at x = 20, so the player's position
        // tells through which one he arrived. Each leads to the other scene, since 1 - 0 is 1 and
        // 1 - 1 is 0.
        SceneObject door = new("Door") { Position = new(number * 10 + 10, 0, 0) };
        door.Add(new levelManagerIngame
        {
            levelManagerID = number, spawPlayerPositionTransform = door.Transform, sceneNumberToLoad = 1 - number, levelManagerIDToLoad = 1 - number
        });
        playerCharactersManager players = new();
        return [new("Game") { new gameManager
        {
            loadEnabled = true, slotBySaveStation = 3, mainPlayerGameObject = character,
            mainPlayerCameraGameObject = hub.mainPlayerController.playerCameraGameObject, currentPlayerCamera = hub.mainPlayerCamera,
            charactersManager = players,
        }, players }, player, door, new("Camera") { new Camera() }];
    }
}
