namespace Qorvel;

/// <summary>What a hurt player sees: a tint that follows the health lost, and for each attacker from where the harm comes.</summary>
/// <remarks>Whoever hurts the player tells it; bind it to the health's damage event that carries the attacker.</remarks>
public class damageScreenSystem : Behaviour
{
    public bool damageScreenEnabled = true;
    public Color damageColor = Color.Red;
    public float maxAlphaDamage = .6f;
    /// <summary>The share of the way to the full tint that is covered in a second.</summary>
    public float fadeToDamageColorSpeed;
    /// <summary>Opacity lost in a second.</summary>
    public float fadeToTransparentSpeed;
    /// <summary>Seconds after the last wound; a direction is shown for as long.</summary>
    public float timeToStartToHeal;

    public bool showDamageDirection;
    public bool showDamagePositionWhenEnemyVisible;
    /// <summary>Remembers every attacker; without it none has a direction.</summary>
    public bool showAllDamageDirections;
    public bool checkHealthAmountOnStart;
    /// <summary>A character without a player has no screen.</summary>
    public bool usedByAI;

    /// <summary>Fills the screen, and holds the image and the directions.</summary>
    public SceneObject damageScreen;
    public Image damageImage;
    /// <summary>Turned about its middle until its upper side shows towards an attacker out of sight.</summary>
    public SceneObject damageDirectionIcon;
    /// <summary>Lies over an attacker in sight.</summary>
    public SceneObject damagePositionIcon;
    public playerCamera mainPlayerCamera;
    public Camera mainCamera;
    public health healtManager;

    readonly List<damageInfo> enemiesDamageList = [];
    bool wounding, healWounds, showDamageImage, noAttackerFound;
    float lastTimeWounded;

    bool IsWorking => damageScreenEnabled && !usedByAI && damageScreen != null;

    protected override void OnStart()
    {
        if (usedByAI) return;

        if (damageImage != null) damageImage.Color = damageColor.WithAlpha(0);
        if (checkHealthAmountOnStart) checkHealthState();
        else if (!wounding && damageScreen != null) damageScreen.Active = false;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsWorking) return;

        if (wounding)
        {
            if (showDamageImage) Redden();
            ShowDirections();
            bool quiet = Time.Now > lastTimeWounded + timeToStartToHeal;
            // nobody is left to fear
            bool relieved = showAllDamageDirections && enemiesDamageList.Count == 0 && !noAttackerFound;
            if (quiet || relieved) (wounding, healWounds) = (false, true);
        }
        if (healWounds) Heal();
    }

    public void setDamageDirectionWithDamageScreen(SceneObject enemy) => setDamageDir(enemy, true);
    public void setDamageDirectionWithoutDamageScreen(SceneObject enemy) => setDamageDir(enemy, false);

    public void setDamageDir(SceneObject enemy, bool showDamageImageValue)
    {
        if (!IsWorking) return;

        // a fall comes from nowhere
        noAttackerFound = enemy == null || enemy == SceneObject;
        if (showAllDamageDirections && !noAttackerFound)
        {
            if (enemiesDamageList.Find(d => d.enemy == enemy) is { } known) known.woundTime = Time.Now;
            else enemiesDamageList.Add(new()
            {
                enemy = enemy, woundTime = Time.Now,
                damageDirection = MakeIcon(damageDirectionIcon), damagePosition = MakeIcon(damagePositionIcon),
            });
        }
        lastTimeWounded = Time.Now;
        showDamageImage = showDamageImageValue;
        (wounding, healWounds) = (true, false);
        damageScreen.Active = true;
    }

    /// <summary>Shows the wounds that a character came with.</summary>
    public void checkHealthState()
    {
        if (damageScreenEnabled && healtManager != null && !healtManager.checkIfMaxHealthWithHealthManagement()) setDamageDirectionWithDamageScreen(null);
    }

    public void setUsedByAIState(bool state) => usedByAI = state;
    public void setDamageScreenEnabledState(bool state) => damageScreenEnabled = state;

    void Redden()
    {
        float lost = healtManager == null ? 1 : 1 - healtManager.getCurrentHealthAmount() / healtManager.getMaxHealthAmountWithHealthManagement();
        Opacity = MathF.Min(Maths.Lerp(Opacity, lost, fadeToDamageColorSpeed * Time.FrameTime), maxAlphaDamage);
    }

    void Heal()
    {
        if (showDamageImage)
        {
            Opacity -= fadeToTransparentSpeed * Time.FrameTime;
            if (Opacity > 0) return;
        }
        Forget(_ => true);
        damageScreen.Active = healWounds = false;
    }

    float Opacity
    {
        get => damageImage == null ? 0 : damageImage.Color.A;
        set
        {
            if (damageImage != null) damageImage.Color = damageImage.Color.WithAlpha(MathF.Max(value, 0));
        }
    }

    void ShowDirections()
    {
        Forget(d => d.enemy == null || Time.Now > d.woundTime + timeToStartToHeal);
        if (!showDamageDirection || SeenBy is not { } camera || damageScreen.GetAbove<Canvas>() is not { } canvas) return;

        foreach (var attack in enemiesDamageList) Show(attack, camera, canvas);
    }

    void Show(damageInfo attack, Camera camera, Canvas canvas)
    {
        var target = applyDamage.getPlaceToShoot(attack.enemy) is { } place && place != null ? place.Position : attack.enemy.Transform.Position;
        var seen = camera.WorldToViewport(target);
        // whoever is shown the attacker's face knows where it is
        bool visible = seen is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } || camera.Transform.Root == attack.enemy.Transform.Root;
        attack.damageDirection?.Active = !visible;
        attack.damagePosition?.Active = visible && showDamagePositionWhenEnemyVisible;

        if (visible)
        {
            if (attack.damagePosition?.Get<Pane>() is { } mark && canvas.PlaceOf(target, camera) is { } at) mark.AnchoredPosition = at;
        }
        else if (attack.damageDirection != null)
        {
            // what lies behind is shown below, however high it is
            var way = target - camera.Transform.Position;
            float up = seen.Z < 0 ? Vector3.Dot(way, camera.Transform.Forward) : seen.Y - .5f;
            float aside = seen.Z < 0 ? Vector3.Dot(way, camera.Transform.Right) : (seen.X - .5f) * camera.Aspect;
            attack.damageDirection.Transform.LocalAngles = new(0, 0, MathF.Atan2(up, aside) * Maths.Degrees - 90);
        }
    }

    // in a scare the player may see through another's eyes
    Camera SeenBy
    {
        get
        {
            if (mainCamera == null) mainCamera = mainPlayerCamera?.getMainCamera();
            return mainCamera is { ActiveAndEnabled: true } ? mainCamera : Camera.Main;
        }
    }

    void Forget(Predicate<damageInfo> which) => enemiesDamageList.RemoveAll(attack =>
    {
        if (!which(attack)) return false;

        attack.damageDirection.Destroy();
        attack.damagePosition.Destroy();
        return true;
    });

    SceneObject MakeIcon(SceneObject template)
    {
        if (!showDamageDirection || template == null) return null;

        var icon = template.Clone(damageScreen.Transform);
        // until it is known where it belongs
        icon.Active = false;
        return icon;
    }

    /// <summary>An attacker, and what shows where it is.</summary>
    class damageInfo
    {
        public SceneObject enemy, damageDirection, damagePosition;
        public float woundTime;
    }
}
