using static Qorvel.playerExperienceSystem;

namespace HollowHunt;

/// <summary>What one has learnt: a bar that fills, and a new level when it is full.</summary>
static class Experience
{
    const int Levels = 20, First = 100, More = 50;

    static readonly Sound risen = new("new level", () => Signals.Strings([262, 392, 523, 659], 2.2f, t => MathF.Min(1, t * 8) * MathF.Exp(-t * 1.3f))
        .InRoom(.25f, 1.8f).Loud(-19).Samples);

    public static SceneObject Give(playerComponentsManager character)
    {
        Label level = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone), reached = Pieces.Words("", Look.HeadingSize, Look.Texts, Look.Bone);
        level.Align = Align.Right;
        level.Ground = Look.Ground;
        var amount = LifeBar.Make(Pane.At(Align.Bottom, 0, 40, 420, 8), out var bar);
        bar.Add(new SceneObject("Level") { Pane.At(Align.Left, -170, 0, 150, 30), level });
        amount.Bar.Get<Image>().Color = Look.Bone;
        var banner = Banner.Make("New level", 290, reached);
        bar.Active = false;
        // numbers fly to the bar from whoever was defeated
        Label gained = Pieces.Words("", Look.TextSize, Look.Texts, Look.Flame);
        gained.Bold = true;
        SceneObject number = new("Gained")
        {
            Pane.At(Align.Center, 260, 36), gained, new experienceObtainedInfoPanel { experienceObtainedInfo = new() { experienceAmountText = gained } }
        }, numbers = new("Numbers") { Pane.Fill() };
        number.Active = false;

        var experience = character.Add(new playerExperienceSystem
        {
            levelInfoList = [.. Enumerable.Range(0, Levels).Select(i => new levelInfo
            {
                levelNumber = i + 1, experienceRequiredToNextLevel = First + More * i, experiencePointsAmount = i == 0 ? 0 : 1
            })],
            experienceSlider = amount, experienceSliderPanel = bar, currentLevelText = level, hideExperienceSliderAfterTime = true,
            extraTextOnLevelNumber = "Level ", extraTextOnNewLevelNumber = "Level ", timeToHideExperienceSlider = 5,
            experienceObtaniedTextPrefab = number, experienceObtainedTextParent = numbers.Get<Pane>(), experienceTextTargetPosition = bar.Get<Pane>(),
            XPExtraString = " experience", experienceTextMovementSpeed = 900, experienceTextMovementDelay = .7f,
            levelUpPanel = banner, levelUpText = reached, timeToShowLevelUpPanel = 4, levelUpAudioClip = risen,
        });
        var stats = Stats.Of(character);
        void Keep(string name, Action<float> begins, Action<int, float> changes, float from = 0) => stats.Add(new()
        {
            Name = name, currentValue = from, eventToInitializeStat = { begins }, useEventToSendValueOnUpdateStatExternally = true,
            eventToSendValueOnUpdateStatExternally = { changes },
        });
        Keep(experience.currentLevelName, experience.initializeCurrentLevelAmount, experience.updateCurrentLevelAmountWithoutUpdatingStatManager, 1);
        Keep(experience.totalExperienceAmountName, experience.initializeTotalExperienceAmount,
            experience.updateTotalExperienceAmountWithoutUpdatingStatManager);
        Keep(experience.totalExperiencePointsName, experience.initializeTotalExperiencePointsAmount,
            experience.updateTotalExperiencePointsAmountWithoutUpdatingStatManager);
        Keep(experience.currentLevelExperienceAmountName, experience.initializeCurrentLevelExperienceAmount,
            experience.updateCurrentLevelExperienceAmountWithoutUpdatingStatManager);
        Keep(experience.currentLevelExperienceToNextLevelName, experience.initializeCurrentLevelExperienceToNextLevelAmount,
            experience.updateCurrentLevelExperienceToNextLevelAmountWithoutUpdatingStatManager, First);
        return new("Experience") { new Canvas { Order = 2 }, bar, banner, numbers, number };
    }
}
