using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>Why the store did not start.</summary>
public enum StoreFailure { SellsNothing, NoProducts, UnknownGame, Other }

/// <summary>The store that sells packs, as the home needs it.</summary>
public interface IStore
{
    bool IsInit { get; }

    CustomEvent OnInitFail { get; }

    CustomEvent OnInitComplete { get; }

    StoreFailure initailisationError { get; }

    void InitialiserBoutique(bool forceReinit, bool forceGetOffers);

    /// <summary>Sends the first purchase that waits for its validation again.</summary>
    void ValidPendingPayments();
}
