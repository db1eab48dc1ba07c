namespace Quandrel.FuseSprint;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>All shots of a scene. They fly along z until they meet a block or have lived long enough.</summary>
public sealed class Projectiles : Visible
{
    /// <summary>A shot begins so far behind its place: who stands close to a block must not shoot over it.</summary>
    private const float Muzzle = 0.6f;

    public float moveSpeed = 18;

    /// <summary>The layers of all that stops shots, as bits.</summary>
    public required int _blockLayers;

    public required Mesh _mesh;

    /// <summary>Goes from hit to hit; each gives off so many sparks.</summary>
    public required Particles hitEffect;

    public int _sparks = 3;

    private Projectile[] _flying = new Projectile[256];
    private int _count;

    public int Count => _count;

    public ReadOnlySpan<Projectile> Flying => _flying.AsSpan(0, _count);

    public void Launch(in Projectile shot)
    {
        var block = FindHit(shot.Position with { Z = shot.Position.Z - Muzzle }, Muzzle);
        if (block != null)
        {
            Hit(shot, block);
            return;
        }

        if (_count == _flying.Length) Array.Resize(ref _flying, _count * 2);
        _flying[_count++] = shot;
    }

    protected override void OnUpdate()
    {
        float way = moveSpeed * Clock.Delta, now = Clock.Time;
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var shot = ref _flying[i];
            var block = FindHit(shot.Position, way);
            if (block != null) Hit(shot, block);
            shot.Position = shot.Position with { Z = shot.Position.Z + way };
            if (block != null || now > shot.EndOfLife) _flying[i] = _flying[--_count];
        }
    }

    protected override void Draw(DrawList list)
    {
        for (int i = 0; i < _count; i++)
        {
            ref readonly var shot = ref _flying[i];
            if (!list.Sees(shot.Position, 1)) continue;
            ref var copy = ref list.Add(_mesh, DrawPass.Airy);
            copy.Place(Matrix4x4.CreateTranslation(shot.Position));
            copy.First = shot.Colour;
        }
    }

    private Block? FindHit(Vector3 from, float way) =>
        Physics.Raycast(from, Vector3.UnitZ, out var hit, way, _blockLayers) ? hit.Object.Get<Block>() : null;

    private void Hit(in Projectile shot, Block block)
    {
        bool isKilled = !block.immuneToProjectiles && block.TakeDamage(shot.Damage);
        hitEffect.Transform.Position = shot.Position;
        hitEffect.Emit(_sparks, shot.Colour);
        if (isKilled) shot.Callbacks?.OnKilledBlock(block);
    }
}
