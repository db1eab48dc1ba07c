namespace Quandrel.BargeBrawl;

/// <summary>Tells which raft has touched something that floats.</summary>
public delegate void ResourceCollisionDelegate(IResource resource, IRaft raft);
