namespace HollowHunt;

/// <summary>Of a house that nobody opens. Whoever knocks twice is told so.</summary>
public class ShutWindow : Behaviour
{
    /// <summary>Seconds in which the second knock has to come, and until somebody has got up.</summary>
    const float Waits = 6, GetsUp = 1.1f;

    static readonly Sound knocks = new("knocks on a window",
        () => Wave.Silence(.6f).With(Knocks.Board.Struck(1400, 3, 1.4f)).With(Knocks.Board.Struck(1400, 4, 1.4f), 1, .17f).Loud(-20).Samples);

    public string answer;
    public Sound voice;
    /// <summary>Once it is done they answer something else.</summary>
    public objectiveEventSystem errand;
    public string answerAfter;
    public Sound voiceAfter;

    readonly inputDoubleClickEventSystem count = new() { numberOfClicksToActivateInput = 2, maxTimeBetweenClicks = Waits };
    SceneObject player;

    /// <param name="at">Looks at the window.</param>
    internal static void Put(Site at, Speech speech, string answer, objectiveEventSystem errand = null, string answerAfter = null)
    {
        ShutWindow own = new() { answer = answer, voice = speech.Of(answer), errand = errand };
        if (answerAfter != null) (own.answerAfter, own.voiceAfter) = (answerAfter, speech.Of(answerAfter));
        at.Prepare(knocks, own.voice, own.voiceAfter ?? own.voice).Put(new("Shut window")
        {
            Position = new(0, Usable.High, 0), Tag = Usable.Tag, Layer = GameLayers.Usable, Parts =
            [
                own, new BoxCollider { IsTrigger = true, Center = new(0, -.2f, -.7f), Size = new(2, 1.2f, 1.5f) }, Usable.Prompt("Window", "Knock", "Knock"),
                new electronicDevice { useOnlyForTrigger = true, sendCurrentPlayerOnEvent = true, setCurrentPlayerEvent = { own.Comes },
                    functionToUseDevice = { own.Knock } }
            ]
        });
    }

    protected override void OnCreate()
    {
        SceneObject.Add(count);
        count.eventOnActivateInput.Add(Answer);
    }

    public void Comes(SceneObject who) => player = who;

    public void Knock()
    {
        Sounds.PlayAt(knocks, Transform.Position);
        count.checkClickInput();
    }

    void Answer() => Tween.After(this, GetsUp, () =>
    {
        bool isDone = errand is { objectiveComplete: true };
        Sounds.PlayAt(isDone ? voiceAfter : voice, Transform.Position);
        player?.Get<usingDevicesSystem>()?.checkShowObjectMessage(isDone ? answerAfter : answer, 3);
    });
}
