/*
 * Checks that lamps which were moved, emptied, taken or put down are found that way after saving,
 * loading and changes between two scenes. Oil stands for the state of a game object: its
 * elementOnScene calls Tell to collect the value and Fill or Vanish to restore it. Scene adds the
 * manager with the list of templates, from which lamps put down during play can be made again, and
 * the saver that writes them into a slot. The tests read the outcome through Lamps, a text of
 * place and oil sorted by X.
 */
namespace HollowHunt.Tests;

/// <summary>In each scene lie two lamps with some oil in them. More can be put down.</summary>
public class ElementTests : SavedWorld
{
    /// <summary>
    /// Has to stand before the list that uses it, because static fields get their values in the
    /// order in which they are written.
    /// </summary>
    static readonly SceneObject template = Lamp(1);
    static readonly elementsOnSceneData templates = new()
    {
        elementsOnSceneInfoList = [new()
        {
            elementOnSceneInfoList = [new() { elementPrefabID = 0, elementPrefab = new("Table") }, new() { elementPrefabID = 1, elementPrefab = template }]
        }],
    };

    public class Oil : Behaviour
    {
        public float Left = 1;
        public elementOnScene Element;

        /// <summary>
        /// Hands the value over when the element asks for it. Without this call a save would not
        /// learn of a change to Left.
        /// </summary>
        public void Tell() => Element.setCurrentFloatValueToSave(Left);
        public void Fill(float amount) => Left = amount;
        public void Vanish() => SceneObject.Destroy();

        /// <summary>The player takes the lamp along.</summary>
        public void Take()
        {
            // Reported before the object goes, so that the manager remembers the lamp as taken.
            // After a load the element then calls Vanish through eventOnObjectInactive.
            Element.setElementActiveStateToMainElementOnSceneManager(false);
            Vanish();
        }
    }

    static SceneObject Lamp(int x)
    {
        Oil oil = new();
        // The element calls back into the same oil that holds it, so both must be parts of one
        // lamp, as they are in the object returned below.
        oil.Element = new()
        {
            savePositionValues = true, eventOnObjectInactive = { oil.Vanish }, useStats = true,
            statInfoList = [new() { Name = "Oil", eventToGetFloatStat = { oil.Tell }, eventToInitializeFloatStat = { oil.Fill } }],
        };
        return new("Lamp") { Position = new(x, 0, 0), Parts = [oil, oil.Element] };
    }

    protected override IEnumerable<SceneObject> Scene(int number)
    {
        SceneObject[] all = [.. base.Scene(number), Lamp(1), Lamp(2),
            new("Elements") { new elementOnSceneManager { useElementsOnSceneData = true, mainElementsOnSceneData = templates } }];
        saveElementsOnSceneInfo elements = new();
        // The second object of the base scene has to be the one that carries the saveGameSystem,
        // as the next line looks for it there. Another order in SavedWorld would break this.
        all[1].Add(new SceneObject("Element category") { elements });
        all[1].GetBelow<saveGameSystem>().saveInfoList.Add(new() { Name = "Elements", saveFileName = "Elements", mainSaveGameInfo = elements });
        return all;
    }

    /// <summary>
    /// Compares X exactly, which works because the lamps are put at whole numbers and don't move by
    /// themselves. It gives null where none stands.
    /// </summary>
    static Oil At(float x) => Scenes.FindAll<Oil>().Find(o => o.Transform.Position.X == x);
    static string Lamps => string.Join(' ', Scenes.FindAll<Oil>().OrderBy(o => o.Transform.Position.X).Select(o => $"{o.Transform.Position.X}:{o.Left}"));

    static void Leave()
    {
        Scenes.Find<levelManagerIngame>().activateChangeOfLevel();
        RunFrame();
        RunFrame();
    }

    [Fact]
    public void Things_are_found_as_they_were_left_however_often_the_game_is_saved()
    {
        At(1).Take();
        At(2).Left = .5f;
        At(2).Transform.Position = new(7, 0, 0);
        var put = template.Clone(new(8, 0, 0), Quaternion.Identity);
        put.Get<Oil>().Left = .25f;
        // Put down and taken within the same game: it has to be registered first so that its
        // absence can be noted, and must not come back with the others.
        template.Clone(new(9, 0, 0), Quaternion.Identity).Get<elementOnScene>().setNewInstantiatedElementOnSceneManagerIngame();
        At(9).Take();
        RunFrame();
        // Saves what was just loaded into the next slot. A lamp doubled or lost on the way would
        // show by the second or third round.
        for (int slot = 0; slot < 3; slot++)
        {
            SaveIn(slot);
            Restart();
            Load(slot);
            Assert.Equal("7:0.5 8:0.25", Lamps);
        }
    }

    [Fact]
    public void Every_scene_remembers_what_was_done_there()
    {
        At(1).Take();
        Leave();
        Assert.Equal("1:1 2:1", Lamps);
        // One lamp is now gone in each scene, the first in the cellar and the second in the attic,
        // so mixed-up scenes would show at once.
        At(2).Take();
        RunFrame();
        SaveIn(1);
        Leave();
        Assert.Equal("2:1", Lamps);
        At(2).Take();

        // Forgets the running game. Without a load both lamps stand there as at the beginning.
        Restart();
        Assert.Equal("1:1 2:1", Lamps);
        Load(1);
        Assert.Equal(("Attic", "1:1"), (Scenes.Current.Name, Lamps));
        Leave();
        Assert.Equal("2:1", Lamps); // what happened after the save is forgotten
        Leave();
        Assert.Equal("1:1", Lamps);
    }

    [Fact]
    public void A_new_game_finds_nothing_of_an_older_one_not_even_when_it_takes_its_slot()
    {
        Learn(1);
        Leave();
        At(1).Take();
        RunFrame();
        SaveIn(0);
        // The second copy stays untouched while the new game takes slot 0, and proves at the end
        // that the old game can still be told apart.
        SaveIn(1);

        Saves.newGame(); // begins in the cellar
        RunFrame();
        RunFrame();
        SaveIn(0);
        Assert.Equal("", KnownIDs);
        // Turned off so that the change of scene doesn't save by itself and slot 0 keeps what was
        // written above.
        Scenes.Find<levelManagerIngame>().autoSaveGameOnSceneChangeEnabled = false;
        Leave();
        Assert.Equal(("1:1 2:1", ""), (Lamps, KnownIDs));
        Load(0);
        Leave();
        Assert.Equal("1:1 2:1", Lamps);
        Load(1);
        Assert.Equal("2:1", Lamps);
    }

    [Fact]
    public void Things_that_travel_with_their_player_keep_their_values()
    {
        At(2).Left = .1f;
        // Has to be read before leaving, as the lamp doesn't exist in the next scene. With the
        // name of its scene it finds the stored 0.1 again, where a fresh clone has 1.
        int id = At(2).Element.elementID;
        Leave();
        var arrived = template.Clone(new(5, 0, 0), Quaternion.Identity);
        arrived.Get<elementOnScene>().setNewInstantiatedElementOnSceneManagerIngameWithInfo();
        arrived.Get<elementOnScene>().setStatsSearchingByInfo(Cellar, id);
        Assert.Equal(.1f, At(5).Left);
    }
}
