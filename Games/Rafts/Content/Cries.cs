namespace Quandrel.Rafts.Content;

using Quandrel.Runtime;

/// <summary>Of all who are seen to call for help one does so at a time, or their words would lie on one another.</summary>
internal sealed class Cries
{
    /// <summary>Who has not called for so long has been fished out, or is out of sight: the next one may.</summary>
    private const float Silent = .2f;

    private Component? caller;
    private float last = -Silent;

    /// <summary>To be asked in each frame by whoever wants to call.</summary>
    public static bool AreTaken(Component by)
    {
        var cries = World.Current.Get<Cries>();
        if (cries.caller != by && Clock.Time - cries.last < Silent) return true;
        (cries.caller, cries.last) = (by, Clock.Time);
        return false;
    }
}
