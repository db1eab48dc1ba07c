using System.Numerics;
using Quandrel.Runtime;

/// <summary>Clings to one of two walls and slides slowly down it; each tap throws him across to the other one.</summary>
public sealed class WallJumper : Component, ICollisionEnter
{
    public const string WALL_TAG = "Wall", OBSTACLE_TAG = "Obstacle";
    private const float CameraSeconds = 1;

    private static readonly Rgba Dead = new(255, 0, 0);

    /// <summary>From the left wall; from the right one it points the other way.</summary>
    public required Vector3 _jumpForce;
    public float _wallSlideDownSpeed = 1;
    public required Body _rb;

    /// <summary>So far to each side of the middle he clings.</summary>
    public required Transform _wallPoint;

    /// <summary>Follows him upwards only.</summary>
    public required Transform _camereParent;
    public required Coat _characterRend;
    public required Template _jumpEffect;

    private bool _alive = true, _readyToJump = true, _startFromLeft = true;

    public bool IsAlive => _alive;

    public bool IsClinging => _readyToJump;

    /// <summary>The wall at which he clings, or which he has left.</summary>
    public bool IsFromLeft => _startFromLeft;

    protected override void OnUpdate()
    {
        if (!_readyToJump) return;
        Transform.Translate(new(0, -_wallSlideDownSpeed * Clock.Delta, 0));
        if (Input.IsTapped) Jump();
    }

    public void OnCollisionEnter(in Impact impact)
    {
        var other = impact.Other.Object;
        if (other.Tag == WALL_TAG)
        {
            float side = other.Transform.Position.X;
            if (_alive && (_startFromLeft ? side > 0 : side < 0)) Cling(side);
        }
        else if (other.Tag == OBSTACLE_TAG)
        {
            _alive = false;
            if (other.TryGet<Obstacle>(out var obstacle)) obstacle.Hit();
            _characterRend.Cover = Dead;
        }
    }

    private void Jump()
    {
        bool isOnRight = Transform.Position.X > 0;
        _readyToJump = false;
        _rb.IsKinematic = false;
        _jumpEffect.Create(Transform.Position, Angles3.ToRotation(0, isOnRight ? 180 : 0, 0));
        _rb.AddImpulse(isOnRight ? _jumpForce with { X = -_jumpForce.X } : _jumpForce);
    }

    private void Cling(float side)
    {
        _readyToJump = true;
        _rb.IsKinematic = true;
        _startFromLeft = side <= 0;
        float height = Transform.Position.Y;
        Transform.Position = new(MathF.CopySign(_wallPoint.Position.X, side), height, 0);
        if (height <= _camereParent.Position.Y) return;
        _camereParent.KillTweens();
        _camereParent.TweenMove(new(0, height, 0), CameraSeconds).Ease(Ease.OutQuad);
    }
}
