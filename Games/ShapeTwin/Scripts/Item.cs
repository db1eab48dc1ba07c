namespace Quandrel.ShapeTwin;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Something in the heap: three of a kind make a set, and a bomb throws the others about.</summary>
public sealed class Item : Component
{
    private const float Glide = .2f, Turning = .5f, BombShrinks = .1f, Selected = 1.2f;

    /// <summary>Its kind.</summary>
    public required string ItemID;

    public ItemType Type;
    public required Collider _collider;
    public required MeshRenderer _outline;

    /// <summary>What is seen of it.</summary>
    public required SceneObject Model;

    public required Body Body;

    /// <summary>How it lies in the row.</summary>
    public Vector3 _menuRotation = new(60, 0, 0);

    /// <summary>It has a line all the time.</summary>
    public bool _outlineUnselected;

    public Rgba _baseOutlineColor = new(0, 0, 0), _selectedOutlineColor = Rgba.White;
    public float _baseOutlineWidth = 3, _selectedOutlineWidth = 6;
    public Template? _explosionEffect;

    public enum ItemType
    {
        Collectable = 0,
        Bomb = 1,
    }

    public void Select()
    {
        ShowOutline(true, _selectedOutlineColor, _selectedOutlineWidth);
        GrowTo(Selected);
    }

    public void Deselect()
    {
        ShowOutline(_outlineUnselected, _baseOutlineColor, _baseOutlineWidth);
        GrowTo(1);
    }

    /// <summary>Out of the heap, on its way to the row.</summary>
    public void Pickup()
    {
        GrowTo(1);
        _collider.Enabled = false;
        _outline.OutlineWidth = 0;
        Body.IsKinematic = true;
        Model.Transform.TweenScale(1, Turning);
        Transform.TweenLocalRotate(_menuRotation, Turning);
    }

    public void Explode()
    {
        _collider.Enabled = false;
        _outline.OutlineWidth = 0;
        Body.IsKinematic = true;
        Model.Transform.TweenScale(0, BombShrinks).OnComplete(Object.Destroy);
        _explosionEffect?.Create(Transform.Position, Quaternion.Identity);
    }

    protected override void OnStarted()
    {
        (_baseOutlineColor, _baseOutlineWidth) = (_outline.OutlineColour, _outline.OutlineWidth);
        if (!_outlineUnselected) _outline.OutlineWidth = 0;
        _collider.Enabled = true;
        Transform.Angles = new(Dice.Next(360), Dice.Next(360), Dice.Next(360));
    }

    private void ShowOutline(bool isShown, Rgba colour, float width) =>
        (_outline.OutlineColour, _outline.OutlineWidth) = (colour, isShown ? width : 0);

    private void GrowTo(float size)
    {
        Transform.KillTweens();
        Transform.TweenScale(size, Glide);
    }
}
