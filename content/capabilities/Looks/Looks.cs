namespace HollowHunt;

/// <summary>One's own face, build, hair and clothes, chosen before a mirror. Armour goes over them.</summary>
sealed class Looks : Capability
{
    /// <summary>The mirror alone.</summary>
    public static readonly SceneRecipe Recipe = new("Looks", () => Yard.Build(new Looks(), new Guide()));

    public override string Name => "Looks";
    public override string Hint => "Go to the mirror";

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        var manager = ChangingBody.Give(character.SceneObject);
        character.SceneObject.Add(
            new characterCustomizationBlendshapesHelper { playerGameObject = character.SceneObject, mainCharacterCustomizationManager = manager });
        player.Add(LooksMenu.Make(character, manager));
    }

    /// <summary>One turns before the mirror by the player's pointer.</summary>
    public override void Connect(playerComponentsManager character) => Controls.GivePointer(character);

    public override Corner Corner => new(7, 6, at =>
    {
        at.Block(Stuffs.Oak, new(0, .06f, 3.2f), new(3.4f, .12f, 2.4f), Ground.Wood);
        at.At(0, .12f, 4.2f).Mirror();
        foreach (int side in (int[])[-1, 1]) at.At(side * 1.45f, .12f, 4.1f).Lantern(Lamps.Flame, 3, 6);
    });
}
