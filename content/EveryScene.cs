namespace HollowHunt;

/// <summary>
/// What every scene has, whoever builds it: languages, an end, and the managers that its parts ask for by name, each of which is made
/// when somebody first asks. Where somebody has a player there are his keys, the list of players and their game as well, unless the scene
/// brings its own. Nobody falls out of it for ever.
/// </summary>
static class EveryScene
{
    public static SceneRecipe Complete(SceneRecipe scene) =>
        scene with
        {
            Build = progress =>
            {
                SceneObject[] own = Dressed([.. scene.Build(progress)]);
                return [Managers(), .. own, .. Lacking(own), new("End") { new SceneEnd() }];
            }
        };

    static IEnumerable<SceneObject> Lacking(SceneObject[] scene)
    {
        if (Find<Languages>() == null) yield return Languages.Make();
        var players = Find<playerCharactersManager>();
        if ((Find<Controls.Played>() ?? players?.extraPlayerPrefab?.GetBelow<Controls.Played>()) is not { } played) yield break;

        if (Find<inputManager>() == null) yield return Controls.Manager(played.capabilities);
        if (Find<gameManager>() == null) yield return new("Game") { new gameManager() };
        if (players == null) yield return new("Players") { new playerCharactersManager() };

        T Find<T>() where T : class => scene.Select(static root => root.GetBelow<T>(inactiveToo: true)).FirstOrDefault(static found => found != null);
    }

    /// <summary>Has all bodies read on other cores, before they come into the scene one by one.</summary>
    static SceneObject[] Dressed(SceneObject[] scene)
    {
        if (Drawing.Painter == null) return scene;

        foreach (var creature in scene.SelectMany(root => root.GetAllBelow<Skin>()).Where(skin => skin.Model == null).Select(skin => skin.Creature).Distinct())
            Background.Prepare(() => _ = creature.Meshes, soon: true);
        return scene;
    }

    static SceneObject Managers() => new("Managers")
    {
        new OpenAir(),
        new mainManagerAdministrator
        {
            mainManagerInfoList =
            [
                Known<healthBarManagementSystem>(new healthBarManagementSystem()), Known<damageOnScreenInfoSystem>(new damageOnScreenInfoSystem()),
                Known<decalManager>(new Surfaces()), Known<factionSystem>(Factions.Make()), Known<elementOnSceneManager>(new elementOnSceneManager()),
                Known<screenObjectivesSystem>(ScreenMarks.Kinds()), Known<objectiveManager>(new objectiveManager()), Known<dialogManager>(new dialogManager()),
                new() { Name = turnBasedCombatSystem.getMainManagerName(), mainManagerPrefab = FightStage.Make() },
                // through holes, so that nothing has to be sorted
                Known<setTransparentSurfacesSystem>(new setTransparentSurfacesSystem
                {
                    transparentShader = Shader.Stippled, useAlphaColor = false, alphaTransparency = .15f
                }),
            ],
        },
    };

    static mainManagerAdministrator.mainManagerInfo Known<T>(Component manager) where T : basicSingleManager<T>, INamedManager =>
        new() { Name = T.getMainManagerName(), mainManagerPrefab = new(T.getMainManagerName()) { manager } };

    /// <summary>Where somebody walks and nothing is heard of the place, there is at least a breeze.</summary>
    sealed class OpenAir : Behaviour
    {
        protected override void OnStart()
        {
            if (Scenes.Find<playerController>() == null || Scenes.FindAll<SoundSource>().Exists(static s => s.Group == SoundGroup.Ambience)) return;

            SceneObject.Add(new SoundSource { Sound = Beds.Breeze, Loop = true, PlayOnStart = true, Spatial = 0, Group = SoundGroup.Ambience });
        }
    }

    /// <summary>Marks and sparks take a while to make, and most scenes never need them.</summary>
    sealed class Surfaces : Behaviour
    {
        protected override void OnCreate() => SceneObject.Add(ImpactSurfaces.Manager());
    }
}
