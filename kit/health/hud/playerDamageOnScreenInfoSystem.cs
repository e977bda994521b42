/*
 * Draws the numbers that the shared manager reports on one player's HUD. OnCreate registers with
 * the manager, which then calls addNewTarget to get an icon for each target, and setDamageInfo for
 * each wound or healing. The latter adds to the latest number or has Launch clone a new one under
 * the icon, which Fly moves and finally destroys. OnPhysicsStep keeps the icons over their
 * targets, shows them only while they hold numbers, and has finished targets removed.
 */
namespace Qorvel;

/// <summary>The numbers on one player's screen that rise from whoever is hurt or healed, and fall again.</summary>
public class playerDamageOnScreenInfoSystem : Behaviour
{
    public bool showDamageActive = true;
    public bool showDamagePaused;
    public bool placeMarkAboveDamagedTargets;
    /// <summary>Fly anywhere, and end there.</summary>
    public bool useRandomDirection;
    /// <summary>Fly where the blow went.</summary>
    public bool useProjectileDirection;
    /// <summary>In units of the screen, a second and in all.</summary>
    public float movementSpeed, movementAmount;
    /// <summary>
    /// Numbers start at a random point within this radius around the icon's middle, except with
    /// useRandomDirection, where they start from the middle itself.
    /// </summary>
    public float maxRadiusToInstantiate;
    /// <summary>How far they fall, against how far they rose.</summary>
    public float downMovementAmount = 2;
    public bool checkDistanceToTarget;
    public float distanceMultiplierAmount;

    /// <summary>Seconds in which blows to somebody add up to one number.</summary>
    public float joinWithin;
    /// <summary>How large and how clear numbers are of what others do to each other, against what the player does.</summary>
    public float shareOfOthers = 1;

    public string criticalDamageText = "CRITICAL!";
    public bool useRandomColor;
    public float randomColorAlpha;
    public Color damageColor = Color.Red;
    public Color healColor = Color.Green;

    public string mainPanelName = "Damage On Screen Info";
    public Transform damageNumberParent;
    public SceneObject damageNumberTargetParent, damageNumberText;
    public bool useCanvasGroupOnIcons;
    public SceneObject player;
    public Camera mainCamera;
    public playerCamera mainPlayerCamera;
    public damageOnScreenInfoSystem damageOnScreenInfoManager;

    readonly List<Target> targets = [];
    HudPanel panel;
    bool mainPanelParentChecked;

    protected override void OnCreate()
    {
        // Must be set before registering, because addNewPlayer calls addNewTarget at once for the
        // targets already known, and that looks for the panel by player.
        player ??= SceneObject;
        if (damageOnScreenInfoManager == null) damageOnScreenInfoManager = Qorvel_Utils.Manager<damageOnScreenInfoSystem>();
        if (damageOnScreenInfoManager == null) showDamageActive = false;
        else if (showDamageActive) damageOnScreenInfoManager.addNewPlayer(this);
    }

    protected override void OnPhysicsStep()
    {
        if (!showDamageActive || showDamagePaused) return;

        // Runs backwards because the manager's removal comes back to this screen's
        // removeElementFromList, which takes the entry out of the list during the loop.
        for (int i = targets.Count - 1; i >= 0; i--)
        {
            var target = targets[i];
            target.Numbers.RemoveAll(number => number == null);
            bool isGone = target.Info.target == null;
            // A target that no longer exists goes at once. A dead one goes only if it asked for
            // that, and only after its last number has ended, so that the killing blow can still
            // be read.
            if (isGone || target.IsDead && target.Numbers.Count == 0 && target.Info.removeDamageInScreenOnDeath)
                damageOnScreenInfoManager.removeElementFromList(target.Info.ID);
            else target.Show(target.Numbers.Count > 0 && panel.Place(target.Icon, target.Info.target.Position + target.Info.iconOffset), useCanvasGroupOnIcons);
        }
    }

    public void addNewTarget(damageOnScreenInfoSystem.targetInfo newTarget)
    {
        if (!showDamageActive || damageNumberTargetParent == null || newTarget?.target is null) return;

        // The panel is looked for once, with the first target. If there is none, no target is ever
        // added, so code that works on a listed target can rely on the panel.
        if (!mainPanelParentChecked) panel = HudPanel.Find(damageNumberParent, player, mainPanelName, mainPlayerCamera, mainCamera);
        mainPanelParentChecked = true;
        if (panel is null || targets.Exists(t => t.Info.ID == newTarget.ID)) return;

        Target target = new(newTarget, panel.Add(damageNumberTargetParent));
        // Switches only the icon's own image; the icon is needed in either case as the parent of
        // the numbers.
        if (target.Icon.Get<Image>() is { } mark) mark.Enabled = placeMarkAboveDamagedTargets;
        HudPanel.SetVisible(target.Icon, false, useCanvasGroupOnIcons);
        targets.Add(target);
    }

    public void removeElementFromList(int targetId) => targets.RemoveAll(target =>
    {
        if (target.Info.ID != targetId) return false;

        target.Icon.Destroy();
        return true;
    });

    public void setDamageInfo(int targetId, float amount, bool isDamage, Vector3 direction, float healthAmount, float criticalDamageProbability)
    {
        // The killing blow still passes, but a dead target gets no more numbers until a report
        // with health above 0 clears IsDead.
        if (!showDamageActive || targets.Find(t => t.Info.ID == targetId) is not { } target || target.IsDead && healthAmount <= 0) return;

        target.IsDead = healthAmount <= 0;
        Vector2 way = new(direction.X, direction.Y);
        // A critical hit shows the text instead of its amount, and its way is reversed. It is not
        // kept in Last, so a running sum goes on past it.
        if (criticalDamageProbability == 1) Launch(target, criticalDamageText, damageColor, isDamage: true, -way, bold: true);
        else if (target.Last is { Label: { IsDestroyed: false } label } last && last.IsDamage == isDamage && Time.Now < last.Since + joinWithin)
        {
            // Since stays that of the first blow, so the window isn't extended. With joinWithin at
            // 0.5, blows of 10 at 0, 0.3 and 0.6 seconds show 20 and then a new 10; at 0 nothing
            // is joined.
            target.Last = last with { Amount = last.Amount + amount };
            label.Text = TextOf(last.Amount + amount, isDamage);
            return;
        }

        var color = useRandomColor ? new(Chance.Share, Chance.Share, Chance.Share, randomColorAlpha) : isDamage ? damageColor : healColor;
        target.Last = new(Launch(target, TextOf(amount, isDamage), color, isDamage, way), amount, isDamage, Time.Now);
    }

    /// <summary>
    /// The sign is added only with random colours, which can't tell damage from healing. Amounts
    /// from 1 up lose their decimals, while smaller positive ones show at least 0.1, so that 0.04
    /// doesn't read as zero.
    /// </summary>
    string TextOf(float amount, bool isDamage) => (useRandomColor ? isDamage ? "-" : "+" : "")
        + (amount >= 1 ? $"{amount:0}" : $"{(amount > 0 ? MathF.Max(amount, .1f) : amount):F1}");

    /// <summary>What has no life of its own to ask tells nothing of who did it.</summary>
    bool IsOwnDeed(Target target) => target.Info.target.SceneObject.GetAbove<health>() is not { } life || life.lastBlow.Attacker == player;

    Label Launch(Target target, string text, Color color, bool isDamage, Vector2 way, bool bold = false)
    {
        var number = damageNumberText.Clone(target.Icon.Transform);
        number.Active = true;
        number.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        var label = number.GetBelow<Label>();
        (label.Text, label.Color) = (text, color);
        // Adds boldness for a critical hit but keeps that of a template that is bold already.
        label.Bold |= bold;
        // At 0.5, a number for somebody else's blow is half as large and half as opaque. At 1
        // nobody asks who struck.
        if (shareOfOthers < 1 && !IsOwnDeed(target))
            (number.Transform.LocalScale, label.Color) = (new(shareOfOthers), color.WithAlpha(color.A * shareOfOthers));
        // The step shows the icon, and keeps a dead target, only as long as this list has entries.
        target.Numbers.Add(number);
        StartRoutine(Fly(target.Info.target, number, isDamage, way));
        return label;
    }

    IEnumerator<Wait> Fly(Transform from, SceneObject number, bool isDamage, Vector2 way)
    {
        float far = checkDistanceToTarget ? Vector3.Distance(player.Transform.Position, from.Position) * distanceMultiplierAmount : 0;
        // Distance shortens the flight: with a movementAmount of 50, a multiplier of 2 and a
        // target 10 away, it is 50 - 20 = 30. The absolute value keeps it from going negative.
        float length = MathF.Abs(movementAmount - far);
        var pane = number.Get<Pane>() ?? number.Add<Pane>();
        if (!useRandomDirection) pane.AnchoredPosition += Chance.InCircle * MathF.Abs(maxRadiusToInstantiate - far);

        // The blow's direction comes before a random one, but healing never uses it. Neither is
        // normalised, so a random way can be up to about 1.4 times the length.
        Vector2 rise = useProjectileDirection && isDamage ? way : useRandomDirection ? new(Chance.Range(-1f, 1f), Chance.Range(-1f, 1f)) : Vector2.UnitY;
        // A random flight has this one goal. Others then sink from it: with a length of 50 and a
        // downMovementAmount of 2, a number rises 50 and falls 100, ending 50 below its start.
        List<Vector2> goals = [pane.AnchoredPosition + rise * length];
        if (!useRandomDirection) goals.Add(goals[0] - Vector2.UnitY * length * downMovementAmount);
        foreach (var goal in goals)
            while (number != null && Vector2.Distance(pane.AnchoredPosition, goal) > .1f)
            {
                yield return Wait.Frame;
                // MoveTowards stops at the goal instead of passing it, so even a fast number comes
                // within the distance that ends the loop.
                var next = Vector3.MoveTowards(new(pane.AnchoredPosition, 0), new(goal, 0), movementSpeed * Time.FrameTime);
                pane.AnchoredPosition = new(next.X, next.Y);
            }
        number.Destroy();
    }

    public void setShowDamageActiveState(bool state) => showDamageActive = state;

    /// <summary>Somebody, with the numbers that fly over him.</summary>
    class Target(damageOnScreenInfoSystem.targetInfo info, SceneObject icon)
    {
        public readonly damageOnScreenInfoSystem.targetInfo Info = info;
        public readonly SceneObject Icon = icon;
        public readonly List<SceneObject> Numbers = [];
        public bool IsDead;
        public Shown? Last;

        /// <summary>
        /// Starts out false to match addNewTarget, which hides the new icon; after that SetVisible
        /// runs only when the state changes.
        /// </summary>
        bool isShown;

        public void Show(bool state, bool byOpacity)
        {
            if (isShown != state) HudPanel.SetVisible(Icon, isShown = state, byOpacity);
        }
    }

    readonly record struct Shown(Label Label, float Amount, bool IsDamage, float Since);
}
