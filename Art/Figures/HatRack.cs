namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>Sits on the "Prop Slot": while a hat hangs there, the figure's own hat is put away and high hair lies flat.</summary>
public sealed class HatRack : Component
{
    public required SceneObject Hat;
    public required MeshRenderer? Hair;

    /// <summary>The head is the player's own.</summary>
    public bool IsPlayers;

    /// <summary>No game dresses it.</summary>
    public bool IsOnScreen;

    private Mesh? loose, flat;
    private bool taken;

    protected override void OnCreated()
    {
        if (Hair == null) return;
        loose = Hair.Mesh;
        flat = Hairs.FitsUnderHat(loose) ? loose : Hairs.Short.Mesh;
        if (Hat.Components.Count > 0) Hair.Mesh = flat;
    }

    protected override void OnStarted()
    {
        if (!IsPlayers || Object.Children.Count > 0) return;
        var skin = PlayerSkin.Current;
        (IsOnScreen ? skin.PutOnHatForScreen : skin.PutOnHat)?.Invoke(Object);
    }

    protected override void OnUpdate()
    {
        if (Object.Children.Count > 0 == taken) return;
        taken = !taken;
        Hat.SetActive(!taken);
        if (Hair != null) Hair.Mesh = taken || Hat.Components.Count > 0 ? flat : loose;
    }
}
