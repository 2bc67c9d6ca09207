/*
 * Sells boosters for gems, with one row for each offer in ModelPaiements.OffresBooster. Remplir
 * builds the rows, and Ecrire, run at every refresh, updates only their counts and prices. A
 * purchase goes through ActionsBoutique, and its answer passes through Conclure before any
 * celebration.
 */
using Pellomar.Game.Audio;
using Pellomar.Game.Home;
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Models;
using Pellomar.Game.Params;

namespace Pellomar.Game.Island;

public sealed class FicheAchatBooster : FicheDeLIle<FicheAchatBooster>
{
    private readonly Column rayon = new(12);
    private readonly List<(LigneDeBooster Ligne, BoutonDePrix Prix, int Gemmes)> offres = [];

    public FicheAchatBooster() : base(Textes.AchatDeBoosters, enGemmes: true) =>
        Corps.Avec(Typo.Brun(Textes.BoostersTexte).Paragraphe(), rayon);

    public static void AfficherFicheBooster() => Ouvrir();

    protected override void Remplir()
    {
        rayon.Vider();
        offres.Clear();
        foreach (var (numero, offre) in ModelPaiements.OffresBooster.Index())
        {
            var prix = new BoutonDePrix(() => Acheter(numero), 260, 108);
            offres.Add((new(ParamsBoutique.GetOffreBooster(numero), prix), prix, offre.gems));
            rayon.Add(offres[^1].Ligne);
        }

        // Must come last: it leads through Rafraichir to Ecrire, which walks the rows just put in
        // offres.
        base.Remplir();
    }

    protected override void Ecrire()
    {
        foreach (var (numero, (ligne, prix, gemmes)) in offres.Index())
        {
            // The list may be shorter than the offers; a missing entry counts as 0 owned.
            ligne.Possedes = ModelIleAuxChampis.ListeBoosters.ElementAtOrDefault(numero);
            // Holding exactly the price is enough.
            prix.Montrer(gemmes, Icones.Gemme, ModelJoueur.gem >= gemmes);
        }
    }

    private void Acheter(int numero) => ActionsBoutique.AchatBooster(numero, retour =>
    {
        Log.Write($"retour achat boost {retour}");
        Conclure(RefusDeLIle.De(retour));
        if (IsDestroyed || retour != StatusAchatBooster.success) return;

        SoundManager.CallSound(_IDSon.BoutonAchat);
        offres[numero].Ligne.Feter();
    });
}
