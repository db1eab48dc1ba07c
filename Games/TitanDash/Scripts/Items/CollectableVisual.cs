/*
 * Reconciles a collectable's type, colour and material, and hands it to the character that touches
 * it. SetColors does the first: it may turn a gem into a figure, gives a colourless figure a
 * random colour, and then picks the material by that colour. OnTriggerEnter reports the find to
 * the character's visuals and takes the object off the road.
 */
namespace Quandrel.TitanDash;

using System.Numerics;
using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>A small figure, a gem or a pair of shoes on the road.</summary>
public sealed class CollectableVisual : Component, ITriggerEnter
{
    public required MeshRenderer _meshRenderer;
    public CollectableType _collectableType;
    public Color _color;

    /// <summary>By colour.</summary>
    public required IReadOnlyList<Material> _colorMaterials;

    public Color Color => _color;
    public CollectableType CollectableType => _collectableType;

    /// <summary>Puts right what does not fit together, and dresses a figure in its colour.</summary>
    public void SetColors()
    {
        if (Object.Children.Count > 0) Object.Children[0].Transform.LocalPosition = Vector3.Zero;
        // Comes before the check for figures, since it may change the type to Character, and the
        // object then needs a colour and material too.
        if (_collectableType == CollectableType.Gem) SettleGem();
        if (_collectableType != CollectableType.Character) return;
        if (_color == Color.NoColor)
        {
            Log.Info(
                $"{Object.Name} Collectable was set as character but still had no-color assigned to it as if it were non-character!\n>>Assigning random color");
            _color = PickColor();
        }

        // The colour's number is the index, without a shift, so colour 4 needs five materials.
        // Without one the object is switched off and never shows a wrong colour.
        if ((int)_color >= _colorMaterials.Count)
        {
            Log.Info($"Not enough color materials assigned for collectable {Object.Name}!\n>> Inactivating the object!");
            Object.SetActive(false);
            return;
        }

        _meshRenderer.SharedMaterial = _colorMaterials[(int)_color];
    }

    /// <summary>For those who build levels.</summary>
    public void EDITOR_SetColor(Color color)
    {
        _color = color;
        SetColors();
    }

    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<CharacterCollider>() is not { } character)
        {
            Log.Warning($"Something collided with collectable that has no CharacterCollider script! collider game object: {other.Object.Name}");
            return;
        }

        // The visuals are told while the object is still active; switched off afterwards, it
        // cannot be gathered again by the next in the crowd.
        character.CharacterVisuals.OnCollectableCollide(this);
        Object.SetActive(false);
    }

    /// <summary>One of the four, for what was left without.</summary>
    internal static Color PickColor() => (Color)Dice.Range(1, 5);

    /// <summary>
    /// The material decides which side is wrong. A gem that wears one of the figure materials
    /// becomes a figure and keeps its colour; any other gem stays a gem and loses the colour.
    /// </summary>
    private void SettleGem()
    {
        const string mismatch = " Collectable was set as non-character but still had color assigned to it as if it were character!\n>>Assigning ";
        if (_colorMaterials.Contains(_meshRenderer.SharedMaterial))
        {
            Log.Error(Object.Name + mismatch + "character type");
            _collectableType = CollectableType.Character;
        }
        else if (_color != Color.NoColor)
        {
            Log.Info(Object.Name + mismatch + "no-color");
            _color = Color.NoColor;
        }
    }
}
