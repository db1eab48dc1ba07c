namespace Quandrel.SquadDrop.Content;

/// <summary>Whom both sides can send, from the cheapest to the dearest.</summary>
public enum Troop
{
    /// <summary>Quick and frail. Many of them bring a giant down, whose hammer hits one at a time.</summary>
    Runner,

    /// <summary>Sturdy. Holds the lane against runners.</summary>
    Fighter,

    /// <summary>Strikes from afar, and is lost when somebody comes near.</summary>
    Archer,

    /// <summary>His balloons burst over whole crowds, and miss who runs.</summary>
    Bomber,

    /// <summary>Slow and strong. Nobody stops him alone.</summary>
    Giant,
}
