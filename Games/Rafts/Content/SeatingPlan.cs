namespace Quandrel.Rafts.Content;

/// <summary>What takes up a square of a raft.</summary>
public enum Aboard
{
    Nothing,
    Sailor,
    Captain,
    Cargo,
}

/// <summary>
/// Where somebody is drawn on his square of a raft, so that one sees his face between those who sit before him.
/// </summary>
public static class SeatingPlan
{
    /// <summary>How far aside a seat in every other row lies: between two seats before it, or less where there is no room.</summary>
    private const float BetweenSeats = .45f, Squeezed = .2f;

    /// <summary>To which side somebody makes room: -1 is left, away from the captain.</summary>
    /// <param name="column">Counted from the captain's.</param>
    public static int SideOf(int column) => column < 0 ? -1 : 1;

    /// <param name="row">Counted from the captain's.</param>
    /// <param name="beside">What is on the square on that side; none: the water.</param>
    public static float FindRoomAside(int row, Aboard? beside) =>
        row % 2 == 0 ? 0 : beside is null or Aboard.Cargo ? Squeezed : BetweenSeats;
}
