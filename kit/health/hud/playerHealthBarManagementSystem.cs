using static Qorvel.healthBarManagementSystem;

namespace Qorvel;

/// <summary>The bars that one player sees above the characters that he has found, and the one in a fixed place for whoever he looks at.</summary>
public class playerHealthBarManagementSystem : Behaviour
{
    /// <summary>Rays that tell whether a character is hidden start so far above its feet.</summary>
    const float EyeHeight = 1;

    public bool showSlidersActive = true;
    public bool disableHealthBarsOnLockedCamera;
    /// <summary>What hides a character from the player's view, as seen from outside, in first person and out of his body.</summary>
    public int layer, layerForFirstPerson, layerForFBA;
    public float distanceToShowSlider = 200;
    /// <summary>0 for those in plain sight, 1 for those near enough, else for all.</summary>
    public int checkBarType;
    /// <summary>A character is found by being looked at (0), coming near (1) or being on the screen (2), which is enough in a view of the scene's.</summary>
    public int showSliderFirstTimeMode;
    public string mainPanelName = "Health Bar Info";
    public Transform healtSlidersParent;
    public bool useCanvasGroupOnIcons;

    /// <summary>Metres up to which bars are as large as they are made; farther away they shrink down to a share of that. 0 for always.</summary>
    public float fullSizeDistance;
    public float smallestSize = .5f;
    /// <summary>Only the bar nearest to the middle of the view has its name.</summary>
    public bool showNameOfNearestOnly;

    public bool useHealthSlideInfoOnScreen;
    public AIHealtSliderInfo mainHealtSliderInfoOnScreen;
    /// <summary>Those with the fixed place keep it wherever they are.</summary>
    public bool keepHealthBarAlwaysActiveIfShowSlideOnScreen = true;

    public SceneObject player;
    public playerController playerControllerManager;
    public playerCamera mainPlayerCamera;
    public Camera mainCamera;
    public healthBarManagementSystem healthBarManager;

    [RunTime] public bool showSlidersPaused;

    readonly List<Bar> bars = [];
    HudPanel panel;
    bool mainPanelParentChecked;
    Bar nearest;

    protected override void OnCreate()
    {
        player ??= SceneObject;
        playerControllerManager ??= player.Get<playerController>();
        if (healthBarManager == null) healthBarManager = Qorvel_Utils.Manager<healthBarManagementSystem>();
        if (healthBarManager == null) showSlidersActive = false;
        else if (showSlidersActive) healthBarManager.addNewPlayer(this);
    }

    protected override void OnDestroy() => healthBarManager?.RemovePlayer(this);

    protected override void OnPhysicsStep()
    {
        if (!showSlidersActive || showSlidersPaused || bars.Count == 0 || panel.Camera is not { } camera) return;
        if (disableHealthBarsOnLockedCamera && IsCameraLocked)
        {
            enableOrDisableHealhtBars(false);
            return;
        }

        var closest = (Bar: (Bar)null, Distance: float.PositiveInfinity);
        var named = closest;
        for (int i = bars.Count - 1; i >= 0; i--)
        {
            var bar = bars[i];
            if (bar.Info.sliderOwner == null)
            {
                healthBarManager.removeTargetSlider(bar.Info.ID);
                continue;
            }

            var place = bar.Info.sliderOwner.Position + bar.Info.sliderOffset;
            bool isSeen = panel.Place(bar.Whole, place);
            bool always = useHealthSlideInfoOnScreen && keepHealthBarAlwaysActiveIfShowSlideOnScreen && bar.Info.useHealthSlideInfoOnScreen;
            bar.IsFound |= always || IsFound(bar, isSeen, camera);
            bool shows = bar.CanBeShown && bar.IsFound && (always || isSeen && IsNearEnough(bar, camera));
            // whoever is out of the picture comes after those in it
            float aside = Middle(camera.WorldToViewport(place)).Length() + (isSeen ? 0 : 1000);
            if (bar.Info.useHealthSlideInfoOnScreen)
            {
                if (shows && aside < closest.Distance) closest = (bar, aside);
                continue;
            }
            SetVisible(bar, shows);
            if (!shows) continue;

            if (fullSizeDistance > 0)
                bar.Whole.Transform.LocalScale = new(Math.Clamp(fullSizeDistance / Vector3.Distance(place, camera.Transform.Position), smallestSize, 1));
            if (aside < named.Distance && bar.Whole.Get<CanvasGroup>() is not { Opacity: < .6f }) named = (bar, aside);
        }
        if (showNameOfNearestOnly)
            foreach (var bar in bars) bar.Mark.nameText?.Enabled = bar == named.Bar;
        ShowOnScreen(closest.Bar);

        static Vector2 Middle(Vector3 share) => new(share.X - .5f, share.Y - .5f);
    }

    /// <summary>The view is the scene's, and the player can't look around.</summary>
    bool IsCameraLocked => (mainPlayerCamera ?? playerControllerManager?.getPlayerCameraManager()) is { } rig && !rig.isCameraTypeFree();

    bool IsFound(Bar bar, bool isSeen, Camera camera) => !bar.IsFound && (IsCameraLocked ? 2 : showSliderFirstTimeMode) switch
    {
        1 => Vector3.Distance(bar.Info.sliderOwner.Position, camera.Transform.Position) < distanceToShowSlider,
        0 => Physics.Ray(camera.Transform.Position, camera.Transform.Forward, out var hit, distanceToShowSlider, Obstacles)
            && hit.Transform.IsBelow(bar.Info.sliderOwner),
        _ => isSeen,
    };

    bool IsNearEnough(Bar bar, Camera camera)
    {
        if (checkBarType is not (0 or 1)) return true;

        var from = bar.Info.sliderOwner.Position;
        if (Vector3.Distance(from, camera.Transform.Position) >= distanceToShowSlider) return false;
        return checkBarType == 1 || !Physics.Line(from + Vector3.Up * EyeHeight, camera.Transform.Position, out var hit, Obstacles)
            || hit.Transform.IsBelow(bar.Info.sliderOwner);
    }

    int Obstacles =>
        playerControllerManager switch { { firstPersonActive: true } => layerForFirstPerson, { fullBodyAwarenessActive: true } => layerForFBA, _ => layer };

    /// <summary>The one nearest to the middle has the fixed place.</summary>
    void ShowOnScreen(Bar bar)
    {
        if (!useHealthSlideInfoOnScreen || mainHealtSliderInfoOnScreen == null || bar == nearest) return;

        nearest = bar;
        mainHealtSliderInfoOnScreen.SceneObject.Active = bar is not null;
        if (bar is not null) mainHealtSliderInfoOnScreen.Show(bar.Info);
    }

    public void addNewTargetSlider(healthSliderInfo newBar)
    {
        if (!showSlidersActive || newBar.sliderPrefab == null) return;

        if (!mainPanelParentChecked) panel = HudPanel.Find(healtSlidersParent, player, mainPanelName, mainPlayerCamera, mainCamera);
        mainPanelParentChecked = true;
        if (panel is null || Find(newBar.ID) is not null) return;

        var made = panel.Add(newBar.sliderPrefab);
        made.Name = $"Health Bar {newBar.Name}";
        Bar bar = new(newBar, made, made.GetBelow<AIHealtSliderInfo>(inactiveToo: true) ?? made.Add<AIHealtSliderInfo>())
        {
            IsFound = newBar.healthBarSliderActiveOnStart
        };
        bars.Add(bar);
        bar.Mark.Show(newBar);
        HudPanel.SetVisible(made, false, useCanvasGroupOnIcons);
    }

    public void removeTargetSlider(int ID)
    {
        if (Find(ID) is not { } bar) return;

        if (bar == nearest) ShowOnScreen(null);
        bar.Whole.Destroy();
        bars.Remove(bar);
    }

    internal void Show(healthSliderInfo changed)
    {
        if (Find(changed.ID) is not { } bar) return;

        bar.Mark.Show(changed);
        if (bar == nearest) mainHealtSliderInfoOnScreen.Show(changed);
    }

    public void setSliderVisibleState(int ID, bool state)
    {
        if (Find(ID) is { } bar) bar.CanBeShown = state;
    }

    public void setSliderLocatedState(int ID, bool state)
    {
        if (Find(ID) is { } bar) bar.IsFound = state;
    }

    public void enableOrDisableHealhtBars(bool state) => bars.ForEach(bar => SetVisible(bar, state));
    public void setShowSlidersActiveState(bool state) => showSlidersActive = state;

    public void pauseOrResumeShowHealthSliders(bool state)
    {
        showSlidersPaused = state;
        panel?.Show(!state);
    }

    void SetVisible(Bar bar, bool state)
    {
        // what has the fixed place is never drawn above its character as well
        state &= !bar.Info.useHealthSlideInfoOnScreen;
        if (bar.IsShown != state) HudPanel.SetVisible(bar.Whole, bar.IsShown = state, useCanvasGroupOnIcons);
    }

    Bar Find(int ID) => bars.Find(bar => bar.Info.ID == ID);

    class Bar(healthSliderInfo info, SceneObject whole, AIHealtSliderInfo mark)
    {
        public readonly SceneObject Whole = whole;
        public readonly healthSliderInfo Info = info;
        public readonly AIHealtSliderInfo Mark = mark;
        public bool CanBeShown = true, IsFound, IsShown;
    }
}
