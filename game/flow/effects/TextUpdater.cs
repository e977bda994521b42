using System.Globalization;

/// <summary>A text that follows a value.</summary>
public abstract class TextUpdater : Behaviour
{
    [RunTime] public float currentValue = -1;

    protected Label txt;

    protected override void OnCreate() => txt = Get<Label>();

    protected override void OnFrame()
    {
        float value = GetValue();
        if (value == currentValue) return;

        UpdateText(currentValue, value);
        currentValue = value;
    }

    public abstract float GetValue();

    public virtual void UpdateText(float oldValue, float newValue) => txt.Text = newValue.ToString("0", CultureInfo.InvariantCulture);
}

public class TextGold : TextUpdater
{
    public override float GetValue() => GameSystem.userdata.gold;
}

public class TextDiamond : TextUpdater
{
    public override float GetValue() => GameSystem.userdata.diamond;
}

/// <summary>Players count from 1.</summary>
public class TextLevel : TextUpdater
{
    public override float GetValue() => GameSystem.userdata.level;
    public override void UpdateText(float oldValue, float newValue) => txt.Text = $"Level {newValue + 1}";
}

public class TextLevelUnlockPowerup : TextUpdater
{
    public override float GetValue() => 0;
    public override void UpdateText(float oldValue, float newValue) => txt.Text = $"Lv.{(int)(newValue + 1):00}";
}

public class TextPowerupUseCount : TextUpdater
{
    public override float GetValue() => 0;
}
