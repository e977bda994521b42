namespace Mirthwell;

public enum ConsentAnswer { Unasked, Given, Refused }

/// <summary>Asks the player whether events may be written down and ads shown, and remembers the answer.</summary>
public static class ConsentDesk
{
    const string Key = "consent";

    /// <summary>Puts the question on the screen; without anybody to ask, it stays unasked.</summary>
    public static Action<Action<bool>> Question { get; set; }

    /// <summary>The question was put and has no answer yet.</summary>
    public static bool IsAsking { get; private set; }

    public static ConsentAnswer Answer
    {
        get => (ConsentAnswer)Math.Clamp(Preferences.GetInt(Key), 0, 2);
        set => Preferences.Set(Key, (int)value);
    }

    /// <summary>The stand-in ads watch nobody, so that a refusal only keeps the events away.</summary>
    public static bool MayRequestAds => Answer != ConsentAnswer.Unasked;

    /// <summary>Asks if the player has not been asked before, then goes on.</summary>
    public static void AskIfRequired(Action done)
    {
        if (Answer != ConsentAnswer.Unasked || Question is null)
        {
            done();
            return;
        }
        IsAsking = true;
        Question(agreed =>
        {
            IsAsking = false;
            Answer = agreed ? ConsentAnswer.Given : ConsentAnswer.Refused;
            done();
        });
    }
}
