namespace HollowHunt;

/// <summary>Over each opponent who can be chosen: who he is and how much he can still take. The chosen one is framed.</summary>
public class TargetMarks : Behaviour
{
    /// <summary>Metres from somebody's feet to his plate, and how wide and high that is.</summary>
    const float Over = 2.15f, Wide = 200, High = 58;

    public turnBasedCombatUISystem fight;
    public SceneObject chooser;

    readonly List<TargetMark> marks = [];

    /// <summary>A ring that lies on the ground round somebody's feet.</summary>
    internal static readonly Vector3 Flat = new(1, .3f, 1);

    internal static SceneObject Make(turnBasedCombatUISystem fight)
    {
        fight.layerToCheckCharacterTargetOnPress = 1 << GameLayers.Hunters | GameLayers.Ground;
        fight.currentCharacterTargetIcon = new("Chosen one")
        {
            Scale = Flat, Parts = [Pane.At(Align.Center, 150, 150), new Image { Color = Look.Flame, Radius = 99, Line = 6, TakesPointer = false }]
        };
        fight.currentCharacterTargetIcon.Active = false;
        SceneObject chooser = new("Choose one")
        {
            Pane.Fill(), new WayBack { HoldsSelection = true, Taken = new() { fight.cancelCurrentCommand } },
            new SceneObject("Question")
            {
                Pane.At(Align.BottomLeft, 48, 122, 400, 44),
                new Label
                {
                    Text = "Against whom?", Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Ground = Look.Ground, Align = Align.Left,
                    TakesPointer = false
                }
            },
            new SceneObject("Back")
            {
                // for a mouse; keys have Escape
                Pane.At(Align.BottomLeft, 48, 52, 204, 52), new Row { Margin = 8 }, new FitContent(), new Image { Color = Look.Ground, Radius = Look.Radius },
                new Button { OnlyForPointer = true, Hovered = new(1.6f, 1.6f, 1.6f), Clicked = new() { fight.cancelCurrentCommand } },
                Pieces.BackHint("Back", new()),
            },
        };
        chooser.Active = false;
        return new("Targets") { Pane.Fill(), new TargetMarks { fight = fight, chooser = chooser }, fight.currentCharacterTargetIcon, chooser };
    }

    protected override void OnFrame()
    {
        bool chooses = fight.selectingTargetForCommandActive && fight.currentTurnForPlayerTeam;
        if (chooser.Active != chooses)
        {
            chooser.Active = chooses;
            if (chooses) Begin();
        }
        if (!chooses) return;

        for (int i = 0; i < marks.Count; i++)
        {
            var enemy = fight.enemyTeamCharacterList.ElementAtOrDefault(i);
            bool shown = enemy is { mainHealth.dead: false } && enemy.mainGameObject != null;
            if (marks[i].SceneObject.Active != shown) marks[i].SceneObject.Active = shown;
            if (shown) marks[i].Show(enemy);
        }
        Spread();
    }

    void Begin()
    {
        while (marks.Count < fight.enemyTeamCharacterList.Count)
        {
            var mark = TargetMark.Make(fight, marks.Count, Wide, High);
            chooser.Add(mark.SceneObject);
            marks.Add(mark);
        }
        OnFrame();
        if (marks.ElementAtOrDefault(fight.enemyTeamCharacterList.IndexOf(fight.currentCharacterTargetInfo)) is { } first) Interface.Select(first.SceneObject);
    }

    /// <summary>Those who stand behind each other have their plates one above the other.</summary>
    void Spread()
    {
        List<Pane> placed = [];
        foreach (var mark in marks.Where(static mark => mark.SceneObject.Active).OrderBy(static mark => mark.Get<Pane>().AnchoredPosition.Y))
        {
            var pane = mark.Get<Pane>();
            while (placed.Find(other => MathF.Abs(other.AnchoredPosition.X - pane.AnchoredPosition.X) < Wide + 8
                && MathF.Abs(other.AnchoredPosition.Y - pane.AnchoredPosition.Y) < High + 8) is { } other)
                pane.AnchoredPosition = pane.AnchoredPosition with { Y = other.AnchoredPosition.Y + High + 10 };
            placed.Add(pane);
        }
    }

    /// <summary>One of them.</summary>
    public class TargetMark : Behaviour
    {
        public turnBasedCombatUISystem fight;
        public int place;
        public Label name;
        public Slider life;
        public Image face;

        static readonly Color chosenFace = new(.2f, .075f, .055f, .97f);

        internal static TargetMark Make(turnBasedCombatUISystem fight, int place, float wide, float high)
        {
            TargetMark mark = new() { fight = fight, place = place };
            mark.name = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
            mark.life = LifeBar.Make(Pane.At(Align.Bottom, 0, 10, wide - 32, 9), out var bar);
            var chosen = Pieces.Chosen();
            mark.face = new() { Color = Look.Board, Radius = Look.Radius };
            SceneObject plate = new("Opponent")
            {
                Pane.At(Align.Center, wide, high), mark.face, Pieces.Frame(chosen), mark,
                new Button { Target = mark.face, Highlight = chosen, Hovered = new(1.5f, 1.3f, 1.2f), FadeTime = Look.Quick, Clicked = new() { mark.Choose } },
                new SceneObject("Name") { Pane.At(Align.Top, 0, 5, wide - 20, 30), mark.name }, bar,
            };
            return plate.Get<TargetMark>();
        }

        public void Choose()
        {
            fight.selectCharacterTarget(place);
            fight.confirmCurrentCommand();
        }

        internal void Show(turnBasedCombatUISystem.characterInfo enemy)
        {
            name.Text = enemy.mainHealth.getCharacterName();
            face.Color = fight.currentCharacterTargetInfo == enemy ? chosenFace : Look.Board;
            (life.Most, life.Value) = (enemy.mainHealth.maxHealthAmount, enemy.mainHealth.healthAmount);
            var head = enemy.mainTransform.Position + enemy.mainTransform.Up * Over;
            if (SceneObject.GetAbove<Canvas>().PlaceOf(head, fight.mainCamera) is { } there) Get<Pane>().AnchoredPosition = there;
            // whoever the keys have come to, or the mouse is over
            bool meant = Get<Button>() is { IsReachedByKeys: true }
                || Input.MouseMoved != default && Interface.ControlAt(Input.MousePosition)?.SceneObject == SceneObject;
            if (meant && fight.currentCharacterTargetInfo != enemy) fight.selectCharacterTarget(place);
        }
    }
}
