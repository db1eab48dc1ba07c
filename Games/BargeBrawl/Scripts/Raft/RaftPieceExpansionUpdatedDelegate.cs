namespace Quandrel.BargeBrawl;

/// <summary>Tells how far a raft reaches: from its first to its last column, and from its first to its last row.</summary>
public delegate void RaftPieceExpansionUpdatedDelegate(int horizontalRaftPieceExpansion, int verticalRaftPieceExpansion);
