using Pellomar.Game.Models;
using Pellomar.Game.Params;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Shop;

/// <summary>
/// The game's side of the store: one purchase at a time, nothing delivered and nothing finished before the server's word.
/// </summary>
public sealed partial class Boutique : IMagasin, IEcouteurDuMagasin
{
    private static IMagasinDePlateforme? m_StoreController;
    private static Action<bool>? OnBoutiqueReady;

    /// <summary>For whom the store was started.</summary>
    private static (string? Compte, bool PeutPayer) client;

    private Boutique() { }

    public static Boutique Instance { get; } = new();

    /// <summary>The store that the next initialisation starts.</summary>
    public static IMagasinDePlateforme Magasin { get; set; } = new MagasinFictif();

    public static CustomEvent OnInitComplete { get; } = new();
    public static CustomEvent OnInitFail { get; } = new();
    public static PanneDeMagasin initailisationError { get; private set; }

    /// <summary>The last start failed: no price will come.</summary>
    public static bool EnPanne { get; private set; }

    /// <summary>Also false while the offers are fresh: callers then initialise again, which only reads the prices anew.</summary>
    public static bool IsInit => m_StoreController is not null
        && ModelPaiements.heure_rotation_boutique < ModelPrincipal.GetTimeStamp()
        && ParamsBoutique.OffresGems.Length > 0;

    private static (string? Compte, bool PeutPayer) ClientActuel => (ModelJoueur.IDJPublic, ModelPaiements.magasin_fictif);

    bool IMagasin.IsInit => IsInit;
    CustomEvent IMagasin.OnInitFail => OnInitFail;
    CustomEvent IMagasin.OnInitComplete => OnInitComplete;
    PanneDeMagasin IMagasin.initailisationError => initailisationError;

    public static void InitialiserBoutique(Action<bool> onReady, bool forceReinit, bool forceGetOffers)
    {
        OnBoutiqueReady = onReady;
        InitialiserBoutique(forceReinit, forceGetOffers);
    }

    public static void InitialiserBoutique(bool forceReinit, bool forceGetOffers)
    {
        if (!forceReinit && IsInit)
        {
            DirePret(true);
            return;
        }

        if (forceGetOffers) ControllerExternalData.SendAction(new PHP_Boutique_GetOffres { callback_empty = PaiementServeurRecus });
        else PaiementServeurRecus();
        ActionsBoutique.NettoyageOldPromoEnValidation();
    }

    /// <summary>A reset drops the requests on their way. What was paid stays in the list, and is sent again from the next home.</summary>
    public static void ResetBoutique()
    {
        SetTimeout.Remove(DoMustRetry);
        SetTimeout.Remove(ValidPendingPayments);
        OublierLAchat();
        OnBoutiqueReady = null;
        OnPaiementComplete = null;
        PendingPaymentRetrying = null;
    }

    /// <summary>Back to the state of a new process. The store itself remembers what is not finished.</summary>
    public static void Oublier()
    {
        ResetBoutique();
        PendingPayments.Clear();
        OnInitComplete.RemoveAllListeners();
        OnInitFail.RemoveAllListeners();
        Magasin = new MagasinFictif();
        m_StoreController = null;
        client = default;
        initailisationError = default;
        EnPanne = false;
    }

    void IMagasin.InitialiserBoutique(bool forceReinit, bool forceGetOffers) => InitialiserBoutique(forceReinit, forceGetOffers);

    void IMagasin.ValidPendingPayments() => ValidPendingPayments();

    void IEcouteurDuMagasin.OnInitialized(IMagasinDePlateforme magasin)
    {
        m_StoreController = magasin;
        client = ClientActuel;
        EnPanne = false;
        LireLesPrix(magasin);
        OnInitComplete.Invoke();
        DirePret(true);
    }

    void IEcouteurDuMagasin.OnInitializeFailed(PanneDeMagasin raison)
    {
        initailisationError = raison;
        EnPanne = true;
        OnInitFail.Invoke();
        DirePret(false);
    }

    private static void PaiementServeurRecus()
    {
        // A receipt that went to another account, or to a server that no longer takes it, would be refused for good.
        if (m_StoreController is null || client != ClientActuel)
        {
            m_StoreController = null;
            PendingPayments.Clear();
            Magasin.Demarrer(ParamsBoutique.OffresGems.Select(pack => pack.id_offre).OfType<string>(), Instance);
            return;
        }

        LireLesPrix(m_StoreController);
        DirePret(true);
    }

    private static void LireLesPrix(IMagasinDePlateforme magasin)
    {
        foreach (var produit in magasin.Produits) ModelPaiements.UpdatePaiement(produit);
    }

    private static void DirePret(bool pret)
    {
        var suite = OnBoutiqueReady;
        OnBoutiqueReady = null;
        suite?.Invoke(pret);
    }
}
