namespace HollowHunt;

/// <summary>Somebody to talk to.</summary>
static class Person
{
    /// <param name="at">Where he stands, looking ahead.</param>
    /// <param name="id">By which saved games know what he talks about.</param>
    /// <param name="matters">What he talks about: the first that holds.</param>
    public static PersonsMind Make(Site at, int id, string name, Speech voice, Likeness likeness, Matter[] matters)
    {
        var who = StandIn.MakeFriend(Survivor.Creature, default);
        who.Name = name;
        who.Get<health>().settings.enemyName = name;
        likeness.Dress(who);
        dialogContentSystem talk = new()
        {
            dialogContentID = id, dialogOwner = who, useAnimations = true, mainAnimator = who.Get<Animator>(),
            mainPlayerController = who.Get<playerController>()
        };
        var mark = Errands.Mark(.7f);
        mark.mapObjectName = name;
        Beckons beckons = new() { mark = mark };
        PersonsMind mind = new() { talk = talk, matters = matters };
        beckons.wants = () => mind.Wants;
        talk.completeDialogInfoList = [.. matters.Select(matter => matter.Talk)];
        var mouth = Mouth(who);
        foreach (var line in talk.completeDialogInfoList.SelectMany(dialog => dialog.dialogInfoList))
        {
            line.dialogOwnerName = name;
            if (line.dialogContent != "") line.SpokenBy(mouth, voice);
            if (line.dialogLineSound != null) at.Prepare(line.dialogLineSound);
        }

        SceneObject eyes = new("Eyes") { Position = new(.42f, 1.6f, 1.05f), Angles = new(6, 198, 0) };
        electronicDevice device = new()
        {
            useMoveCameraToDevice = true, sendCurrentPlayerOnEvent = true, setCurrentPlayerEvent = { talk.setCurrentPlayer },
            functionToUseDevice = { mind.Consider, talk.activateDialog }
        };
        who.Add(new characterDialogContentSystem { mainDialogContentSystem = talk, mainElectronicDevice = device });
        who.Add(new SceneObject("Talk")
        {
            Position = new(0, Usable.High, 0), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                // nobody talks to him from below a bridge
                new BoxCollider { IsTrigger = true, Center = new(0, -.2f, .8f), Size = new(5, 1.6f, 4.4f) }, talk, mind, mark, beckons,
                Usable.Prompt(name, "Talk", "Goodbye").FromAfar(), new moveCameraToDevice { cameraPosition = eyes, turnsUserTo = who.Transform }, device,
            ],
        });
        who.Add(eyes);
        at.Put(who);
        return mind;
    }

    /// <summary>Where whoever talks is heard from.</summary>
    /// <param name="far">Metres at which he can still be understood.</param>
    public static SoundSource Mouth(SceneObject who, float far = 15)
    {
        SoundSource mouth = new() { NearDistance = MathF.Max(2, far / 4), FarDistance = far * 2 };
        who.Add(new SceneObject("Mouth") { Position = new(0, 1.6f, .1f), Parts = [mouth] });
        return mouth;
    }

    /// <summary>As fast as the voice.</summary>
    public static completeDialogInfo Of(params dialogInfo[] lines)
    {
        lines[^1].isEndOfDialog = true;
        return new() { dialogInfoList = [.. lines], showDialogLineLetterByLetter = true, dialogLineLetterSpeed = Speech.Seconds };
    }

    /// <param name="moves">What the body says meanwhile.</param>
    public static dialogInfo Says(string text, Clip moves = null) =>
        new() { dialogContent = text, animationName = moves?.Name ?? "", enableAnimatorLayer = false };

    /// <summary>Wants an answer; each leads to a line by its place.</summary>
    public static dialogInfo Asks(string text, Clip moves, params (string Answer, int Leads)[] answers)
    {
        var line = Says(text, moves);
        line.useNexLineButton = false;
        line.dialogLineInfoList = [.. answers.Select(one => new dialogLineInfo { dialogLineContent = one.Answer, dialogInfoIDToActivate = one.Leads })];
        return line;
    }

    extension(dialogInfo line)
    {
        public void SpokenBy(SoundSource mouth, Speech voice)
        {
            (line.useDialogLineSound, line.dialogLineSound) = (true, voice.Of(line.dialogContent));
            (line.dialogLineAudioElement.audioSource, line.dialogLineAudioElement.audioSourceAssigned) = (mouth, true);
        }

        /// <summary>Happens as the line is said.</summary>
        public dialogInfo With(Action what)
        {
            line.eventOnDialog.Add(what);
            return line;
        }

        /// <summary>The errand begins once the two have parted.</summary>
        public dialogInfo Begins(objectiveEventSystem errand)
        {
            line.isEndOfDialog = line.activateWhenDialogClosed = line.useEventToSendPlayer = true;
            line.eventToSendPlayer.Add(errand.setCurrentPlayer);
            line.eventOnDialog.Add(errand.startObjective);
            return line;
        }
    }
}

/// <summary>Something to talk about.</summary>
/// <param name="Calls">He has a mark over his head, since he wants to be talked to.</param>
public sealed record Matter(Func<bool> Holds, completeDialogInfo Talk, bool Calls = false);

/// <summary>Knows what there is to talk about, also after a game was loaded, and looks at whoever he talks to.</summary>
public class PersonsMind : Behaviour
{
    const float Turns = 5;

    public dialogContentSystem talk;
    public Matter[] matters;

    Transform body;
    Quaternion home;

    int Now => Math.Max(0, Array.FindIndex(matters, matter => matter.Holds()));

    /// <summary>He has something to ask for.</summary>
    internal bool Wants => !talk.dialogActive && matters[Now].Calls;

    public void Consider()
    {
        if (!talk.dialogActive) talk.setCompleteDialogIndex(Now);
    }

    protected override void OnStart()
    {
        body = talk.dialogOwner.Transform;
        home = body.Rotation;
    }

    protected override void OnFrame()
    {
        var stand = talk.dialogOwner.Get<StandIn>();
        stand.stays = talk.dialogActive;
        // who is on his way back looks where he goes
        if (!stand.stays && !stand.IsThere) return;

        var ahead = talk.dialogActive && talk.currentPlayer != null ? (talk.currentPlayer.Transform.Position - body.Position).WithY(0) : home.Forward;
        if (talk.dialogOwner.Get<playerController>() is { isDead: false } && ahead.LengthSquared() > .01f)
            body.Rotation = Quaternion.Slerp(body.Rotation, Quaternion.Look(ahead), MathF.Min(1, Turns * Time.FrameTime));
    }
}

/// <summary>Has a mark over it as long as somebody is wanted there.</summary>
public class Beckons : Behaviour
{
    public mapObjectInformation mark;
    public Func<bool> wants;

    bool isMarked;

    protected override void OnFrame() => Show(wants());

    /// <summary>Nobody is called to somebody who has gone in.</summary>
    protected override void OnDisable() => Show(false);

    void Show(bool state)
    {
        if (state == isMarked) return;

        isMarked = state;
        if (isMarked) mark.createMapIconInfo();
        else mark.removeMapObject();
    }
}
