using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

/// <summary>Remembers whom to tell when an action is answered: one at a time of each kind.</summary>
internal sealed class PendingAction<T>
{
    private Action<T>? completion;

    public bool IsBusy => completion is not null;

    /// <param name="result">Reads the result, once the reply has been applied to the models.</param>
    public void Send(PHP_IAC_Base request, Action<T> OnComplete, Func<T> result, bool overlay = true)
    {
        completion = OnComplete;
        if (overlay) ScreenLoader.ShowOverlay();
        request.callback_empty = () =>
        {
            if (overlay) ScreenLoader.HideOverlay();
            Reply(result());
        };
        ModelIleAuxChampis.SendActionIAC(request);
    }

    /// <summary>Goes to the store; what is bought comes with the server's word on the receipt.</summary>
    public void Buy(ModelOffreGems offer, Action<T> OnComplete, T ifPaid, T ifCanceled, T ifFailed)
    {
        completion = OnComplete;
        ScreenLoader.ShowOverlay(boutique: true);
        Boutique.BuyConsumable(offer.paramGem, (success, canceled, _) =>
        {
            ScreenLoader.HideOverlay(boutique: true);
            Reply(success ? ifPaid : canceled ? ifCanceled : ifFailed);
        });
    }

    public void Forget() => completion = null;

    private void Reply(T result)
    {
        Completion.Take(ref completion)?.Invoke(result);
    }
}
