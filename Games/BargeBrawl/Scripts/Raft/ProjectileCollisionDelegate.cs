namespace Quandrel.BargeBrawl;

using System.Numerics;

/// <summary>Tells which piece a cannon ball has hit, and where the ball was flying.</summary>
public delegate void ProjectileCollisionDelegate(RaftPiece raftPiece, Vector3 direction);
