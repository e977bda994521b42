/*
 * Holds one record for each character's bar and the list of players' screens that draw them. A
 * character registers with addNewTargetSlider and goes by the returned ID from then on. Changes of
 * amount, name, colour or offset pass through Change, which edits the record and has the screens
 * show it again. Visible and located states are only passed on, not stored.
 */
namespace Qorvel;

/// <summary>Tells every player's screen of the bars above the characters.</summary>
public class healthBarManagementSystem : basicSingleManager<healthBarManagementSystem>, INamedManager
{
    public bool showSlidersActive = true;

    readonly List<healthSliderInfo> healthSliderInfoList = [];
    readonly List<playerHealthBarManagementSystem> playerHealthBarManagementSystemList = [];
    int currentID;

    public static string getMainManagerName() => "Health Bar Manager";

    public void addNewPlayer(playerHealthBarManagementSystem newPlayer)
    {
        // A screen that comes while showSlidersActive is false is not kept and gets no bars,
        // unless it registers again later.
        if (!showSlidersActive || newPlayer is null) return;

        playerHealthBarManagementSystemList.Add(newPlayer);
        healthSliderInfoList.ForEach(newPlayer.addNewTargetSlider);
    }

    internal void RemovePlayer(playerHealthBarManagementSystem player) => playerHealthBarManagementSystemList.Remove(player);

    /// <returns>The number by which the bar is known; -1 while none are shown.</returns>
    public int addNewTargetSlider(
        SceneObject sliderOwner, SceneObject sliderPrefab, string name, bool healthBarSliderActiveOnStart, bool useHealthSlideInfoOnScreen,
        bool useCircleHealthSlider, Vector3 sliderOffset, float healthAmount, float shieldAmount, Color textColor, Color sliderColor)
    {
        if (!showSlidersActive || sliderOwner is null) return -1;

        // The starting amounts serve as the maximums too, so a character registered with 80 health
        // has a full bar at 80 until updateSliderMaxValue is called. IDs start at 1, so neither 0
        // nor -1 ever names a bar.
        healthSliderInfo bar = new()
        {
            ID = ++currentID, Name = name, sliderOwner = sliderOwner.Transform,
            sliderPrefab = sliderPrefab, healthBarSliderActiveOnStart = healthBarSliderActiveOnStart, useHealthSlideInfoOnScreen = useHealthSlideInfoOnScreen,
            useCircleHealthSlider = useCircleHealthSlider, sliderOffset = sliderOffset, healthAmount = healthAmount, maxHealthAmount = healthAmount,
            shieldAmount = shieldAmount, maxShieldAmount = shieldAmount, textColor = textColor, sliderColor = sliderColor,
        };
        healthSliderInfoList.Add(bar);
        playerHealthBarManagementSystemList.ForEach(player => player.addNewTargetSlider(bar));
        return bar.ID;
    }

    public void removeTargetSlider(int ID)
    {
        // The screens are asked even when the ID is not listed here; the list itself then stays as
        // it is.
        playerHealthBarManagementSystemList.ForEach(player => player.removeTargetSlider(ID));
        healthSliderInfoList.RemoveAll(bar => bar.ID == ID);
    }

    /// <summary>
    /// Amounts are stored as given, without a check against 0 or the maximum. The maximum has its
    /// own setter, so changing both takes two calls, and the screens show the bar after each.
    /// </summary>
    public void setSliderAmount(int ID, float value) => Change(ID, bar => bar.healthAmount = value);
    public void setShieldSliderAmount(int ID, float value) => Change(ID, bar => bar.shieldAmount = value);
    public void updateShieldSliderAmount(int ID, float value) => setShieldSliderAmount(ID, value);
    public void updateSliderMaxValue(int ID, float value) => Change(ID, bar => bar.maxHealthAmount = value);
    public void updateShieldSliderMaxValue(int ID, float value) => Change(ID, bar => bar.maxShieldAmount = value);
    /// <summary>
    /// Changes the height alone: an offset of (1, 2, 0) becomes (1, 3, 0) for a value of 3. The
    /// overload with a vector replaces all three parts.
    /// </summary>
    public void updateSliderOffset(int ID, float value) => Change(ID, bar => bar.sliderOffset.Y = value);
    /// <param name="value">Also to the sides, in the world's axes.</param>
    public void updateSliderOffset(int ID, Vector3 value) => Change(ID, bar => bar.sliderOffset = value);
    public void setSliderInfo(int ID, string name, Color textColor, Color backgroundColor) =>
        Change(ID, bar =>
        {
            bar.Name = name;
            (bar.textColor, bar.sliderColor) = (textColor, backgroundColor);
        });
    /// <summary>
    /// No record keeps this state, so a screen that registers afterwards is not told of it.
    /// </summary>
    public void setSliderVisibleState(int ID, bool state) => playerHealthBarManagementSystemList.ForEach(player => player.setSliderVisibleState(ID, state));
    public void setSliderLocatedState(int ID, bool state) => playerHealthBarManagementSystemList.ForEach(player => player.setSliderLocatedState(ID, state));
    /// <summary>
    /// A player whose screen is not registered is passed over, since Of then gives null.
    /// </summary>
    public void setSliderVisibleStateForPlayer(int ID, SceneObject player, bool state) => Of(player)?.setSliderVisibleState(ID, state);
    public void setSliderLocatedStateForPlayer(int ID, SceneObject player, bool state) => Of(player)?.setSliderLocatedState(ID, state);

    public void enableOrDisableHealhtBars(bool state) => playerHealthBarManagementSystemList.ForEach(player => player.enableOrDisableHealhtBars(state));
    public void enableHealhtBars() => enableOrDisableHealhtBars(true);
    public void disableHealhtBars() => enableOrDisableHealhtBars(false);
    public void pauseOrResumeShowHealthSliders(bool state) =>
        playerHealthBarManagementSystemList.ForEach(player => player.pauseOrResumeShowHealthSliders(state));

    playerHealthBarManagementSystem Of(SceneObject player) => playerHealthBarManagementSystemList.Find(view => view.player == player);

    void Change(int ID, Action<healthSliderInfo> change)
    {
        // An ID of -1 from a refused registration, or that of a removed bar, ends here, so callers
        // may report changes without checking first.
        if (healthSliderInfoList.Find(bar => bar.ID == ID) is not { } found) return;

        // The screens were given this same object, not a copy, so the change has to be made before
        // they are told to show it.
        change(found);
        playerHealthBarManagementSystemList.ForEach(player => player.Show(found));
    }

    /// <summary>What a bar says of its character.</summary>
    public class healthSliderInfo
    {
        public int ID;
        public string Name;
        public Transform sliderOwner;
        public SceneObject sliderPrefab;
        public Vector3 sliderOffset;
        public bool useCircleHealthSlider;
        /// <summary>Shown in a fixed place of the screen instead.</summary>
        public bool useHealthSlideInfoOnScreen;
        /// <summary>Shown before the player has found its character.</summary>
        public bool healthBarSliderActiveOnStart;
        /// <summary>
        /// Amounts, not shares. A maxShieldAmount of 0 or less makes the bar hide its shield
        /// slider.
        /// </summary>
        public float healthAmount, maxHealthAmount, shieldAmount, maxShieldAmount;
        public Color textColor, sliderColor;
    }
}
