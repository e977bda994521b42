/// <summary>How seldom a monster is met.</summary>
public enum RareType { Rare, Epic, Legendary }
