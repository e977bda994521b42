namespace Engine;

/// <summary>The measures of one kind of creature, in metres; as they stand, a grown man of 1.8 m.</summary>
public record Proportions
{
    /// <summary>Multiplies all other measures.</summary>
    public float Size { get; init; } = 1;

    public float AnkleHeight { get; init; } = .085f;
    /// <summary>The knees bend as a bird's seem to.</summary>
    public bool KneesBack { get; init; }
    public float LowerLeg { get; init; } = .43f;
    public float UpperLeg { get; init; } = .44f;
    /// <summary>From one hip joint to the other.</summary>
    public float HipWidth { get; init; } = .19f;
    /// <summary>From the ankle to the ball of the foot, along the ground.</summary>
    public float Foot { get; init; } = .13f;
    public float Toes { get; init; } = .08f;

    /// <summary>From the hips to the root of the neck.</summary>
    public float Torso { get; init; } = .53f;
    public float Neck { get; init; } = .1f;
    /// <summary>From the upper end of the neck to the crown.</summary>
    public float Head { get; init; } = .21f;

    /// <summary>The bone that carries the eyes, for whoever has them elsewhere than in the head.</summary>
    public Bone EyesOn { get; init; } = Bone.Head;

    /// <summary>From one shoulder joint to the other.</summary>
    public float ShoulderWidth { get; init; } = .37f;
    public float UpperArm { get; init; } = .29f;
    public float LowerArm { get; init; } = .26f;
    /// <summary>From the wrist to the knuckles.</summary>
    public float Palm { get; init; } = .09f;
    /// <summary>The middle finger; the others follow it.</summary>
    public float Fingers { get; init; } = .085f;
}
