namespace Quandrel.Application.SaveState;

using Quandrel.Runtime;

/// <summary>What was done for damaged files, whoever reads them, until the player has been told.</summary>
public sealed class SaveRepairs : IWorldSystem
{
    public static SaveRecovery Untold { get => World.Current.Get<SaveRepairs>().untold; set => World.Current.Get<SaveRepairs>().untold = value; }

    private SaveRecovery untold;

    void IWorldSystem.Attach(World world) { }
}
