/*
 * Passes requests on to the scene's bubbles and keeps the last customer request. Either a new
 * request or a change in free tables redraws the customer bubble from the stored values, so each
 * source needs to bring only its own part. Drive-thru requests are passed on without being stored.
 * SetupAfterSceneLoad has to run first for anything to reach the scene.
 */
namespace Quandrel.GrillRush.Request;

using Quandrel.GrillRush.Economy;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>Remembers what is wanted, so that the bubble is right also when a table comes free meanwhile.</summary>
public sealed class RequestController(ISceneEnginesController sceneEnginesController, ITableController tableController)
    : IRequestController, IDisposable
{
    private readonly CompositeDisposable _subscriptions = [];
    private Option<IRequestEngine> _engine;
    private int _customerRequestTotal, _customerRequestFilled, _customerRequestStarsGiven;
    /// <summary>
    /// Assumes a free table until the table controller reports otherwise.
    /// </summary>
    private bool _hasTablesAvailable = true;

    public Task SetupAfterSceneLoad(CancellationToken ct)
    {
        _engine = sceneEnginesController.GetEngineAtSceneRoot<IRequestEngine>();
        // Subscribed after the engine is fetched, because a value sent during Subscribe goes
        // straight to ShowCustomer, which needs the engine.
        tableController.HasTablesAvailable.Subscribe(OnHasTablesAvailableChanged).AddTo(_subscriptions);
        return Task.CompletedTask;
    }

    public void Dispose() => _subscriptions.Dispose();

    public void UpdateCustomerRequest(int amountTotal, int amountFilled, int stars)
    {
        (_customerRequestTotal, _customerRequestFilled, _customerRequestStarsGiven) = (amountTotal, amountFilled, stars);
        ShowCustomer();
    }

    public void ShowCustomerRequest() => _engine.Match(static engine => engine.ShowCustomerBubble());

    public void HideCustomerRequest() => _engine.Match(static engine => engine.HideCustomerBubble());

    public void UpdateDriveThruRequest(int amountTotal, int amountFilled) =>
        _engine.Match(engine => engine.UpdateDriveThruBubble(amountTotal, amountFilled));

    public void ShowDriveThruRequest() => _engine.Match(static engine => engine.ShowDriveThruRequest());

    public void HideDriveThruRequest() => _engine.Match(static engine => engine.HideDriveThruRequest());

    private void OnHasTablesAvailableChanged(bool hasTablesAvailable)
    {
        _hasTablesAvailable = hasTablesAvailable;
        ShowCustomer();
    }

    /// <summary>
    /// Refreshes the content only; whether the bubble is visible is left to ShowCustomerRequest and
    /// HideCustomerRequest.
    /// </summary>
    private void ShowCustomer() =>
        _engine.Match(engine => engine.UpdateCustomerBubble(_customerRequestTotal, _customerRequestFilled, _customerRequestStarsGiven,
            _hasTablesAvailable));
}
