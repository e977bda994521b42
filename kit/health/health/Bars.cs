/*
 * Keeps two displays in step with a character's health: a slider or circle on the screen, and a
 * floating bar owned by healthBarManager and known here only by currentID. StartBars sets up both,
 * and initializeHealthBar runs again on resurrection to make a fresh floating bar. Values reach
 * both through ShowOnBars, while the other floating bar calls pass through HasFloatingBar, so they
 * do nothing before the bar exists or after it is removed.
 */
namespace Qorvel;

/// <summary>The bar on the player's own screen, the one above a character, and the names on them.</summary>
public partial class health
{
    public enemySettings settings = new();
    /// <summary>Makes the bar above the character and hides it until somebody shows it.</summary>
    public bool setHealthBarAsNotVisibleAtStart;
    public bool useHealthSlideInfoOnScreen;
    public healthBarManagementSystem healthBarManager;
    public string enemyTag = "enemy";
    public string friendTag = "friend";

    public Slider healthSlider;
    public Label healthSliderText;
    public bool useCircleHealthSlider;
    public Image circleHealthSlider;
    /// <summary>The bar on the screen shows for so many seconds after every change.</summary>
    public bool hideHealthSliderWhenNotDamageReceived;
    public float timeToHideHealthSliderAfterDamage;
    public Transform mainHealthSliderParent, hiddenHealthSliderParent, mainHealthSliderTransform;

    /// <summary>The number of the bar above the character.</summary>
    [RunTime] public int currentID;
    [RunTime] public string characterName = "";

    /// <summary>
    /// The first is settled in StartBars; the other two say whether a floating bar was made and
    /// whether death has taken it away since.
    /// </summary>
    bool useMainHealthSlider, useHealthbarManager, healthSliderRemoved;
    Routine hideHealthSliderCoroutine;

    /// <summary>
    /// Has to hold before currentID is handed to the manager, as the number outlives the bar it
    /// stood for.
    /// </summary>
    bool HasFloatingBar => useHealthbarManager && !healthSliderRemoved && healthBarManager != null;

    void StartBars()
    {
        if (healthSlider != null || useCircleHealthSlider && circleHealthSlider != null)
        {
            // Falls back to the straight slider when the circle is missing; the test above
            // guarantees that the slider is there in that case.
            useCircleHealthSlider &= circleHealthSlider != null;
            // The circle is filled as a share from 0 to 1, the slider in points of health. Both
            // start full.
            if (useCircleHealthSlider) circleHealthSlider.FillAmount = 1;
            else (healthSlider.Most, healthSlider.Value) = (maxHealthAmount, maxHealthAmount);
            if (healthSliderText != null) healthSliderText.Text = $"{maxHealthAmount:0}";
            useMainHealthSlider = true;
            if (hideHealthSliderWhenNotDamageReceived) HidingBar.Hang(mainHealthSliderTransform, hiddenHealthSliderParent);
        }
        initializeHealthBar();
    }

    void initializeHealthBar()
    {
        if (!settings.useHealthSlider || settings.enemyHealthSlider == null) return;

        if (healthBarManager == null) healthBarManager = Qorvel_Utils.Manager<healthBarManagementSystem>();
        if (healthBarManager == null) return;

        // one that death has left standing
        if (HasFloatingBar) healthBarManager.removeTargetSlider(currentID);

        // Only enemyTag makes an enemy; any other tag gets the ally's name and colour.
        bool enemy = originalTag == enemyTag;
        characterName = enemy ? settings.enemyName : settings.allyName;
        // A bar that is to be hidden is still added as active, and setSliderVisibleState hides it
        // at the end. The change stays in settings for later bars.
        settings.healthBarSliderActiveOnStart |= setHealthBarAsNotVisibleAtStart;
        currentID = healthBarManager.addNewTargetSlider(SceneObject, settings.enemyHealthSlider, characterName, settings.healthBarSliderActiveOnStart,
            useHealthSlideInfoOnScreen,
            useCircleHealthSlider, settings.sliderOffset, maxHealthAmount, maxShieldAmount, settings.nameTextColor,
            enemy ? settings.enemySliderColor : settings.allySliderColor);
        (useHealthbarManager, healthSliderRemoved) = (true, false);
        // Has to follow the two flags above, because setSliderVisibleState does nothing until
        // HasFloatingBar is true.
        if (setHealthBarAsNotVisibleAtStart) setSliderVisibleState(false);
    }

    /// <summary>Shows a value on the bars, and tells the character's stats.</summary>
    public void updateSlider(float value)
    {
        ShowOnBars(value);
        // The stats get healthAmount, not the value shown, so set healthAmount before calling
        // this.
        playerStatsManager?.updateStatValue(healthStatName, healthAmount);
    }

    /// <summary>
    /// For changes that the stats already know of: the bars follow, and nothing is reported back.
    /// </summary>
    public void updateSliderWithoutUpdatingStatManager(int statId, float value) => ShowOnBars(value);

    void ShowOnBars(float value)
    {
        if (useMainHealthSlider)
        {
            // With 30 left of 120, the circle is filled to .25.
            if (useCircleHealthSlider) circleHealthSlider.FillAmount = value / maxHealthAmount;
            else healthSlider.Value = value;
            // Rounded to whole points, so 49.6 reads 50 and a character with 0.3 left reads 0.
            if (healthSliderText != null) healthSliderText.Text = $"{value:0}";
            ShowBarForAWhile();
        }
        if (HasFloatingBar) healthBarManager.setSliderAmount(currentID, value);
    }

    public void updateSliderMaxValue(float newMaxValue)
    {
        // The circle has no maximum to set; ShowOnBars divides by maxHealthAmount when the next
        // value comes.
        if (useMainHealthSlider && !useCircleHealthSlider)
        {
            healthSlider.Most = newMaxValue;
            ShowBarForAWhile();
        }
        if (HasFloatingBar) healthBarManager.updateSliderMaxValue(currentID, newMaxValue);
    }

    void ShowBarForAWhile()
    {
        // The routine is kept in a field so that stopCheckHideHealthSliderCoroutine can end it.
        // None is started while this behaviour is inactive.
        if (hideHealthSliderWhenNotDamageReceived && ActiveAndEnabled)
            StartRoutine(ref hideHealthSliderCoroutine,
                HidingBar.ShowFor(timeToHideHealthSliderAfterDamage, mainHealthSliderTransform, mainHealthSliderParent, hiddenHealthSliderParent, this));
    }

    public void stopCheckHideHealthSliderCoroutine() => StopRoutine(ref hideHealthSliderCoroutine);

    public void removeHealthSlider()
    {
        // A bar that is kept on death stays registered, and initializeHealthBar removes it before
        // adding the next.
        if (!HasFloatingBar || !settings.removeHealthBarSliderOnDeath) return;

        healthBarManager.removeTargetSlider(currentID);
        // Turns HasFloatingBar false, so later updates no longer reach for the removed number.
        healthSliderRemoved = true;
    }

    public int getHealthID() => currentID;

    public void setSliderVisibleState(bool state)
    {
        if (HasFloatingBar) healthBarManager.setSliderVisibleState(currentID, state);
    }

    public void setSliderVisibleStateForPlayer(SceneObject player, bool state)
    {
        if (HasFloatingBar) healthBarManager.setSliderVisibleStateForPlayer(currentID, player, state);
    }

    public void setSliderLocatedState(bool state)
    {
        if (HasFloatingBar) healthBarManager.setSliderLocatedState(currentID, state);
    }

    public void setSliderLocatedState(SceneObject player, bool state)
    {
        if (HasFloatingBar) healthBarManager.setSliderLocatedStateForPlayer(currentID, player, state);
    }

    public override void updateSliderOffset(float value)
    {
        if (HasFloatingBar) healthBarManager.updateSliderOffset(currentID, value);
    }

    public void updateSliderOffset(Vector3 value)
    {
        if (HasFloatingBar) healthBarManager.updateSliderOffset(currentID, value);
    }

    /// <summary>
    /// Restores only the height; X and Z of the configured offset are not passed on.
    /// </summary>
    public override void updateOriginalSliderOffset() => updateSliderOffset(settings.sliderOffset.Y);

    /// <summary>
    /// Filled from the settings only while empty; once there, it no longer follows changes to
    /// enemyName or allyName.
    /// </summary>
    public string getCharacterName() =>
        string.IsNullOrEmpty(characterName) ? characterName = originalTag == enemyTag ? settings.enemyName : settings.allyName : characterName;

    public void setSliderInfo(string name, Color color)
    {
        // Without a floating bar the stored name stays as it was too.
        if (!HasFloatingBar) return;

        healthBarManager.setSliderInfo(currentID, name, settings.nameTextColor, color);
        characterName = name;
    }

    public void updateNameWithAlly() => setSliderInfo(settings.allyName, settings.allySliderColor);
    public void updateNameWithEnemy() => setSliderInfo(settings.enemyName, settings.enemySliderColor);
    /// <summary>
    /// Changes just the name and colour shown. The tag is untouched, so a bar made anew on
    /// resurrection goes by originalTag again.
    /// </summary>
    public void hacked() => updateNameWithAlly();
    /// <summary>
    /// Not seen at once: the new name appears with the next updateNameWithAlly or the next new bar.
    /// The enemy's name below works alike.
    /// </summary>
    public void setAllyNewNameIngame(string newName) => settings.allyName = newName;
    public void setEnemyNewNameIngame(string newName) => settings.enemyName = newName;

    /// <summary>The bar above the character, and its names as friend and as enemy.</summary>
    public class enemySettings
    {
        public bool useHealthSlider = true;
        public SceneObject enemyHealthSlider;
        public Vector3 sliderOffset = Vector3.Up;
        public bool useRaycastToCheckVisible;
        /// <summary>What hides the bar, and what the mark of death lies on.</summary>
        public int layer;
        public string enemyName = "";
        public string allyName = "";
        public Color enemySliderColor = Color.Red;
        public Color allySliderColor = Color.Green;
        public Color nameTextColor = Color.Black;
        public bool removeHealthBarSliderOnDeath = true;
        public bool healthBarSliderActiveOnStart;
    }
}
