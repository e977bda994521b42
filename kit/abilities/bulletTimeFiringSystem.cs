namespace Qorvel;

/// <summary>Aims and fires while leaping in slowed time.</summary>
public class bulletTimeFiringSystem : OnAnimatorIKComponent;
