/*
 * One draw below Chance, on creation or whenever Randomize is called, creates the template under
 * this object; any other draw destroys the children it already has.
 */
using Quandrel.Runtime;

/// <summary>Is there on some visits only.</summary>
public sealed class ChanceToSpawn : Component
{
    public bool RandomizeOnStart = true;

    /// <summary>0 never, 1 always.</summary>
    public float Chance;
    public required Template _template;

    public void Randomize()
    {
        if (Dice.Value < Chance) _template.Create(Object);
        else Quandrel.Legacy.Utilities.DestroyChildren(Transform);
    }

    protected override void OnCreated()
    {
        if (RandomizeOnStart) Randomize();
    }
}
