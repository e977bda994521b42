namespace Qorvel;

/// <summary>Tells a player what he has just got, line above line; the oldest goes first.</summary>
public class pickUpsScreenInfo : Behaviour
{
    /// <summary>Letters that fit into the text's template, and how much wider every further one makes it.</summary>
    const int FittingLetters = 12, WidthPerLetter = 20;

    public bool pickUpScreenInfoEnabled;
    public bool usedByAI;
    /// <summary>Seconds from one line's end to the next one's.</summary>
    public float durationTimerPerText;
    /// <summary>What takes longer to read than that stays until it has been.</summary>
    public float secondsPerLetter;

    /// <summary>Height of a line.</summary>
    public float verticalDistance;
    public float horizontalOffset;
    /// <summary>Long texts are wider, and moved by so many times half their width.</summary>
    public bool adjustTextSizeDelta = true;
    public float textSizeDeltaOffsetMultiplier = -1;

    public bool useIconsEnabled;
    /// <summary>Kept free beside the text.</summary>
    public float iconHeight;
    /// <summary>Height of a line with an icon.</summary>
    public float verticalIconOffset;
    public float horizontalIconOffset;

    public SceneObject originalText, originalIcon;
    public Transform pickupsInfoParent;
    public playerController mainPlayerController;

    readonly List<pickupScreenInfo> lines = [];
    float lastChange;

    protected override void OnPhysicsStep()
    {
        if (pickUpScreenInfoEnabled && lines.Count > 0
            && Time.Now > lastChange + MathF.Max(durationTimerPerText, lines[0].said.Length * secondsPerLetter)) RemoveOldest();
    }

    public void setPickUpScreenInfoEnabled(bool state) => pickUpScreenInfoEnabled = state;
    public void setUsedByAIState(bool state) => usedByAI = state;

    public void recieveInfo(string info) => Write(info, 0, false, null);
    public void recieveInfo(string info, Texture icon) => Write(info, 0, useIconsEnabled, icon);
    internal void recieveInfo(string info, int amount, Texture icon, bool hasIcon) => Write(info, amount, hasIcon && useIconsEnabled, icon);

    /// <param name="amount">Stands for "-AMOUNT-" in the text. More of the same is counted in one line.</param>
    void Write(string info, int amount, bool hasIcon, Texture icon)
    {
        if (usedByAI || !pickUpScreenInfoEnabled || mainPlayerController is { playerMenuActive: true } || originalText == null) return;

        if (amount > 0 && lines.Find(line => line.said == info) is { } known)
        {
            known.Count(amount);
            lastChange = Time.Now;
            return;
        }

        float offset = lines.Count == 0 ? 0 : lines[^1].verticalOffset + (hasIcon || lines[^1].hasIcon ? verticalIconOffset : verticalDistance);
        var text = Copy(originalText);
        if (adjustTextSizeDelta && info.Length > FittingLetters) text.Size += new Vector2((info.Length - FittingLetters) * WidthPerLetter, 0);
        float across = horizontalOffset - (hasIcon ? iconHeight + horizontalIconOffset : 0)
            + (adjustTextSizeDelta ? textSizeDeltaOffsetMultiplier * text.Size.X / 2 : 0);
        text.AnchoredPosition += new Vector2(across, offset);

        pickupScreenInfo line = new()
        {
            said = info, pickupText = text, hasIcon = hasIcon, verticalOffset = offset, infoHeight = hasIcon ? verticalIconOffset : verticalDistance
        };
        line.Count(amount);
        if (hasIcon && originalIcon != null)
        {
            line.pickupIcon = Copy(originalIcon);
            line.pickupIcon.AnchoredPosition += new Vector2(horizontalIconOffset, offset);
            // whatever lies behind the picture comes before it
            if (icon != null && line.pickupIcon.SceneObject.GetAllBelow<Image>().LastOrDefault() is { } image) image.Texture = icon;
        }
        lines.Add(line);
        lastChange = Time.Now;
    }

    void RemoveOldest()
    {
        var oldest = lines[0];
        lines.RemoveAt(0);
        Remove(oldest.pickupText);
        Remove(oldest.pickupIcon);

        float height = lines.Count > 0 && lines[0].hasIcon ? verticalIconOffset : oldest.infoHeight;
        foreach (var line in lines)
        {
            line.verticalOffset -= height;
            line.pickupText.AnchoredPosition -= new Vector2(0, height);
            if (line.pickupIcon != null) line.pickupIcon.AnchoredPosition -= new Vector2(0, height);
        }
        lastChange = Time.Now;
    }

    // at once: the next line takes its place
    static void Remove(Pane part)
    {
        if (part == null) return;

        part.SceneObject.Active = false;
        part.SceneObject.Destroy();
    }

    Pane Copy(SceneObject template)
    {
        var made = template.Clone(pickupsInfoParent != null ? pickupsInfoParent : template.Transform.Parent);
        made.Active = true;
        return made.Get<Pane>();
    }

    class pickupScreenInfo
    {
        public Pane pickupText, pickupIcon;
        public string said;
        public int amount;
        public bool hasIcon;
        public float verticalOffset, infoHeight;

        public void Count(int more)
        {
            amount += more;
            if (pickupText.SceneObject.Get<Label>() is { } label) label.Text = said.Replace("-AMOUNT-", $"{amount}");
        }
    }
}
