namespace Quandrel.Arcade.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.Legacy;

/// <summary>The games on the shelf, and the one that was taken.</summary>
public sealed class ArcadeUIHandle(IReadOnlyList<ArcadeGame> games) : UIHandle
{
    public override string AddressableKey => "Arcade/ShelfUI";

    public override bool IsBlockingLowerUI => true;

    public IReadOnlyList<ArcadeGame> Games { get; } = games;

    /// <summary>None when the player goes without one.</summary>
    public ArcadeGame? Choice { get; private set; }

    public bool IsDone { get; private set; }

    public void Choose(ArcadeGame? game)
    {
        if (IsDone) return;
        (Choice, IsDone) = (game, true);
    }
}
