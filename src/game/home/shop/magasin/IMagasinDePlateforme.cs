using Pellomar.Game.Params;

namespace Pellomar.Game.Home.Shop;

public enum EchecDAchat { Inconnu, MagasinIndisponible, Annule, Doublon }

/// <summary>A product that has been paid for. The store hands it over again at every start, until it is finished.</summary>
public sealed record Paiement(string Produit, string Transaction, string Recu);

/// <summary>The store that sells packs for money. It may answer inside the call, or any time later.</summary>
public interface IMagasinDePlateforme
{
    /// <summary>What can be bought, once it has started.</summary>
    IReadOnlyList<ProduitBoutique> Produits { get; }

    void Demarrer(IEnumerable<string> consommables, IEcouteurDuMagasin ecouteur);

    void Acheter(string produit);

    /// <summary>The buyer has left: a dialogue that is still open counts as "Cancel".</summary>
    void Abandonner();

    /// <summary>The game is done with it: the product can be bought again.</summary>
    void Terminer(Paiement paiement);
}

public interface IEcouteurDuMagasin
{
    void OnInitialized(IMagasinDePlateforme magasin);

    void OnInitializeFailed(PanneDeMagasin raison);

    /// <returns>True when it is finished already; false keeps it until <see cref="IMagasinDePlateforme.Terminer"/>.</returns>
    bool ProcessPurchase(Paiement? paiement);

    /// <param name="paiement">For a duplicate, the earlier one that is not finished.</param>
    void OnPurchaseFailed(Paiement? paiement, EchecDAchat raison);
}
