using Quandrel.Runtime;

/// <summary>Keeps the number of a level while the scene that it belongs to is loaded anew; the first one stays until the game is closed.</summary>
public sealed class TempDataHolder : SingletonBehaviour<TempDataHolder>
{
    public int Level;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (ReferenceEquals(Instance, this)) World.Current.Scenes.Lasting.Add(Object);
    }
}
