/*
 * Turns each mesh below its object into food when it starts: it adds an Eatable where there is
 * none, has it measured, and gives it a collider, and a body too if things are to be pushed about.
 */
namespace Quandrel.MunchSwell;

using Quandrel.Runtime;

/// <summary>Makes food of every mesh below it.</summary>
public sealed class EatableManager : Component
{
    public float _outlineWidth = 6;
    public List<MeshRenderer> _renderers = [];
    public bool _setCollidersAsTriggers = true;

    /// <summary>Degrees to either side.</summary>
    public float _randomYRotation;

    /// <summary>Things that can be pushed about.</summary>
    public bool _useRigidbody;
    public float _rigidbodyMass = 1, _rigidbodyDrag = .1f, _rigidbodyAngularDrag = .5f;

    protected override void OnStarted()
    {
        _renderers.AddRange(Object.GetAllInChildren<MeshRenderer>());
        foreach (var look in _renderers)
        {
            var thing = look.Object;
            if (!thing.TryGet<Eatable>(out var food)) thing.Add(food = new());
            (food._renderer, food._outlineWidth) = (look, _outlineWidth);
            // Replaces only a value of 0, so what has been given a worth by hand keeps it.
            food.Measure();
            food.HideOutline();
            look.Transform.Rotate(new(0, Dice.Range(-_randomYRotation, _randomYRotation), 0));
            // With bodies the collider is solid whatever _setCollidersAsTriggers says, for a
            // trigger pushes nothing.
            thing.Add(new MeshCollider { Mesh = look.Mesh, IsTrigger = _setCollidersAsTriggers && !_useRigidbody });
            if (_useRigidbody) thing.Add(new Body { Mass = _rigidbodyMass, Drag = _rigidbodyDrag, SpinDrag = _rigidbodyAngularDrag });
        }
    }
}
