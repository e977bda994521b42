/*
 * Walks a player through a row of three trigger boxes and checks what a checkpoint saves, when it
 * does so and how the dead or the lost come back to it. Scene lays the checkpoints and the ground
 * into the world that SavedWorld gives. Visit enters and leaves a trigger, Learn marks what the
 * player knew at that time, and ComeBack asks the manager to return him after death. A return by
 * loading needs two frames before KnownIDs can be read, whereas respawnPlayer works at once.
 */
namespace HollowHunt.Tests;

public class CheckpointTests : SavedWorld
{
    /// <summary>Three checkpoints along the way, over ground that lies half a metre below them.</summary>
    protected override IEnumerable<SceneObject> Scene(int number)
    {
        // The mask has bit 9 set, which matches the layer of the ground below. If one changes, the
        // other has to follow, or the search for ground will miss it.
        checkpointSystem manager = new() { checkpointSceneID = number, layerToRespawn = 1 << 9 };
        SceneObject level = new("Checkpoints") { manager };
        for (int i = 1; i <= 3; i++)
        {
            // Element and manager know each other, and the two lists of the manager are filled in
            // step: checkpoint i stands at index i - 1 in both.
            checkpointElement element = new() { checkpointID = i, tagToSave = ["Player"], checkpointManager = manager };
            SceneObject place = new($"Checkpoint {i}")
            {
                Position = new(i * 10, 0, 50), Parts = [element, new BoxCollider { IsTrigger = true, Size = new(2) }]
            };
            manager.checkPointList.Add(place.Transform);
            manager.checkPoinElementtList.Add(element);
            level.Add(place);
        }
        // One metre high with its middle at -1, so its top lies at -0.5. That is the height
        // expected for a respawn.
        SceneObject ground = new("Ground") { Layer = 9, Position = new(0, -1, 50), Parts = [new BoxCollider { Size = new(100, 1, 10) }] };
        return [.. base.Scene(number), level, ground];
    }

    static checkpointSystem Checkpoints => Scenes.Find<checkpointSystem>();

    void Visit(int id)
    {
        Run(1.1f); // they sleep at first
        Player.Transform.Position = new(id * 10, 0, 50);
        Run(.1f);
        // Steps ten metres out of the trigger, which reaches one metre to either side, so that a
        // later visit counts as a new entry.
        Player.Transform.Position = new(id * 10, 0, 40);
        Run(.1f);
    }

    static bool ComeBack() => Checkpoints.checkCheckpointStateOnCharacterGetUp(Player.Get<ragdollActivator>(), Player);

    [Fact]
    public void The_dead_go_on_from_the_last_checkpoint_with_what_they_had_there()
    {
        // Before any visit there is nothing to return to, which the manager answers with false.
        Assert.False(ComeBack());
        Learn(1);
        Visit(2);
        Learn(2);
        // Saved on the visit between the two lessons, so the second one is lost with the death.
        Assert.True(ComeBack());
        RunFrame();
        RunFrame();
        Assert.Equal("1", KnownIDs);
        Assert.False(Checkpoints.thereIsLastCheckpoint());

        // the slot holds this checkpoint already, which is of no more use then
        Learn(3);
        Visit(2);
        Assert.Equal([true, false, true], Checkpoints.checkPoinElementtList.Select(c => c.SceneObject.Active));
        Visit(3);
        Assert.Equal([true, false, true], Checkpoints.checkPoinElementtList.Select(c => c.SceneObject.Active));
        Learn(4);
        // Checkpoint 3 was reached after lesson 3 and before lesson 4, so the return gives 1 and
        // 3.
        ComeBack();
        RunFrame();
        RunFrame();
        Assert.Equal("1 3", KnownIDs);
    }

    [Fact]
    public void The_dead_of_a_new_game_don_t_come_back_in_an_older_one()
    {
        Learn(1);
        Visit(2);
        // From here the same checkpoint is used in another game. A save left over from the first
        // would bring back 1 instead of 2.
        Saves.newGame();
        RunFrame();
        RunFrame();
        Learn(2);
        Visit(2);
        ComeBack();
        RunFrame();
        RunFrame();
        Assert.Equal("2", KnownIDs);
    }

    /// <summary>
    /// Counts the saves over two entries. The first setting rules the first entry and the second
    /// the later ones, so false with true gives one save, at the second entry.
    /// </summary>
    [Theory, InlineData(true, false, 1), InlineData(true, true, 2), InlineData(false, true, 1), InlineData(false, false, 0)]
    public void A_checkpoint_saves_as_often_as_its_designer_wants(bool first, bool every, int saves)
    {
        int saved = 0;
        Saves.eventOnSaveGame.AddListener(_ => saved++);
        var checkpoint = Checkpoints.checkPoinElementtList[0];
        checkpoint.saveFirstTimeCheckpointElementFound = first;
        checkpoint.saveInEveryTriggerEnter = every;
        checkpoint.overwriteThisCheckpoint = true;
        Visit(1);
        Visit(1);
        Assert.Equal(saves, saved);
        Assert.Same(checkpoint, Checkpoints.currentCheckpointElement);
    }

    [Fact]
    public void Players_can_come_back_on_the_ground_below_a_checkpoint_without_a_new_scene()
    {
        Checkpoints.respawnPlayer(Player);
        AssertLogged("WARNING, NO CHECKPOINT STORED");
        // With no tag in its list the checkpoint takes no notice of the player, so the visit
        // stores nothing.
        Checkpoints.checkPoinElementtList[0].tagToSave.Clear();
        Visit(1);
        Assert.False(Checkpoints.thereIsLastCheckpoint());

        Visit(3);
        // Learned after the checkpoint and still known at the end, since this way back moves the
        // player and loads no save.
        Learn(9);
        Checkpoints.respawnPlayer(Player);
        Assert.True(Player.Transform.Position.Same(new(30, -.5f, 50)), $"{Player.Transform.Position}");
        Assert.Equal("9", KnownIDs);
    }
}
