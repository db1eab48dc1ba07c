namespace Quandrel.Rafts;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>One square of a raft. It carries one thing: somebody, a cannon or a stack.</summary>
public sealed class RaftBlock : Component, ITriggerEnter
{
    private const float WRECKAGE_SPREAD = 2, WRECKAGE_DEPTH = -3, WRECKAGE_RISE_SECONDS = 3;

    public required Transform CharacterSlot;
    public required Template _destructionEffect;
    public required Template<RaftPart> _raftPartTemplate;

    /// <summary>What is left of it for others to build with.</summary>
    public int _partsDroppedOnDeath = 3;

    public Vector3Int Coordinates { get; set; }
    public Raft MyRaft { get; set; } = null!;
    public RaftCharacter? MyCharacter { get; set; }
    public ResourceArray? MyArray { get; set; }
    public Cannon? MyCannon { get; set; }

    /// <summary>The slot that it lies on.</summary>
    public int Index { get; set; }

    public bool IsEmpty => MyCharacter == null && MyArray == null && MyCannon == null;

    public void OnTriggerEnter(Collider other) => MyRaft.Touch(other.Object);

    /// <summary>A ball has struck. Whatever was on it flies off, and anybody may have it.</summary>
    public void BreakDown(Transform impactor)
    {
        if (MyRaft.ProtectCenter && Coordinates == default || MyRaft.ProtectCannons && MyCannon != null) return;
        Vector3 place = Transform.Position, way = impactor.Angles;
        MyRaft.RemoveBlock(this);
        MyRaft.ThrowBackAnimation(impactor.Position);
        if (MyCannon != null) MyCannon.DeAttach(way);
        if (MyCharacter != null) MyCharacter.DeAttach(way);
        _destructionEffect.Create(place, impactor.Rotation);
        if (!MyRaft.PlayerRaft)
            for (int i = 0; i < _partsDroppedOnDeath; i++)
            {
                var aside = Dice.InSphere() * WRECKAGE_SPREAD;
                var part = RaftsEngine.Drop(_raftPartTemplate, new(place.X + aside.X, WRECKAGE_DEPTH, place.Z + aside.Z));
                part.Transform.TweenMoveY(0, WRECKAGE_RISE_SECONDS);
            }

        Object.Destroy();
    }
}
