/*
 * Paints a car in its colour and sets off the show of its leaving; DriveOff starts smoke and
 * animation but neither moves nor removes the object itself.
 */
namespace Quandrel.CubeClog;

using Quandrel.Runtime;

/// <summary>Takes three of one colour home.</summary>
public sealed class Vehicle : Component
{
    private const float Puffing = .3f;

    public Block.BlockType Type;

    /// <summary>The seats.</summary>
    public required Transform[] BlockSlots;

    public required MeshRenderer[] _renderers;
    public required Particles _smokeParticle;
    public required Animator _animator;

    /// <summary>It has its colour.</summary>
    public bool Ready { get; private set; }

    public void SetType(Block.BlockType type, Block blockTemplate)
    {
        Type = type;
        foreach (var part in _renderers) part.Colour = blockTemplate.GetColor((int)type);
        Ready = true;
    }

    public void DriveOff()
    {
        // The new rate is four times the present one, so a second call would make it sixteen times
        // the first.
        _smokeParticle.Style = _smokeParticle.Style with { Life = Puffing, Rate = _smokeParticle.Style.Rate * 4 };
        _animator.Trigger("DriveOff");
    }
}
