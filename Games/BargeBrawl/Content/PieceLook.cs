namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Paints a piece in its owner's wood, and keeps a stool ready on the player's until somebody or something stands there.</summary>
internal sealed class PieceLook : Component
{
    private const float PopSeconds = .3f;

    private bool isFree;

    public required RaftPiece Piece { get; init; }
    public required MeshRenderer Planks { get; init; }
    public required Transform Stool { get; init; }

    protected override void OnStarted() => Planks.Colour = Piece.Raft.CharacterMaterial.SecondColour;

    protected override void OnUpdate()
    {
        bool isFreeNow = !Piece.IsOccupied && Piece.Raft.IsPlayerRaft;
        if (isFree == isFreeNow) return;
        isFree = isFreeNow;
        Stool.KillTweens();
        Stool.TweenScale(isFree ? 1 : 0, PopSeconds).Ease(isFree ? Ease.OutBack : Ease.InQuad);
    }
}
