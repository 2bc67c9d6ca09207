using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Web;

namespace Pellomar.Game.Island;

/// <summary>Of each kind of action, one at a time waits for its answer: this holds whom to tell.</summary>
internal sealed class ActionEnAttente<T>
{
    private Action<T>? completion;

    public bool Occupee => completion is not null;

    /// <param name="resultat">Asked once the reply has been applied to the models.</param>
    public void Envoyer(PHP_IAC_Base demande, Action<T> OnComplete, Func<T> resultat, bool voile = true)
    {
        completion = OnComplete;
        if (voile) ScreenLoader.ShowOverlay();
        demande.callback_empty = () =>
        {
            if (voile) ScreenLoader.HideOverlay();
            Repondre(resultat());
        };
        ModelIleAuxChampis.SendActionIAC(demande);
    }

    /// <summary>Goes to the store; what is bought comes with the server's word on the receipt.</summary>
    public void Acheter(ModelOffreGems offre, Action<T> OnComplete, T paye, T annule, T echoue)
    {
        completion = OnComplete;
        ScreenLoader.ShowOverlay(boutique: true);
        Boutique.BuyConsumable(offre.paramGem, (success, canceled, _) =>
        {
            ScreenLoader.HideOverlay(boutique: true);
            Repondre(success ? paye : canceled ? annule : echoue);
        });
    }

    public void Oublier() => completion = null;

    private void Repondre(T resultat)
    {
        var suite = completion;
        completion = null;
        suite?.Invoke(resultat);
    }
}
