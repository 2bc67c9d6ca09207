using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamsJeu;

namespace Pellomar.Game.Models;

/// <summary>What the last opened pot brought; every way of opening one fills this.</summary>
public static class From_Pots_Ouverture
{
    // Every player begins with these: no pot discovers them.
    private static readonly int[] FRUITS_DEBUT =
    [
        FruitNom.fraise, FruitNom.Bannane, FruitNom.Poire, FruitNom.Myrtille, FruitNom.Cassiscinq, FruitNom.Cactushelico,
        FruitNom.Manguesol, FruitNom.Bannanevolante,
    ];

    private static readonly int[] CHAMPIS_DEBUT = [ChampiNom.rage, ChampiNom.boostnectar];

    private static readonly Dictionary<(int Num, bool IsMushroom), int> copies = [];

    public static TypePot pot_en_cours_d_ouverture { get; set; }

    /// <summary>The pot's slot; for a champion pot the championship step.</summary>
    public static int emplacement_en_cours_d_ouverture { get; set; }
    public static int droplets_a_livrer { get; private set; }
    public static int gems_a_livrer { get; private set; }

    /// <summary>One record for each lot, with the copies that this lot brings.</summary>
    public static List<ModelFruitJoueur>? fruits_a_livrer { get; private set; }

    public static List<int> NouveauxFruits { get; } = [];
    public static List<int> NouveauxChampis { get; } = [];

    /// <summary>Reads the reply of an opening. The player's cards already hold what it brings.</summary>
    public static void FromDictionary(JsonMap? service_menu)
    {
        FromPHPBase.ParseBase(service_menu);
        FromServicesMenu.ResultatOuvrePot =
            TypeFromServer.GetEnum<FromServicesMenu.ResultatOuverturePot>(service_menu.GetString("status_transaction"))
            ?? FromServicesMenu.ResultatOuverturePot.pot_non_ouvrable;

        if (service_menu.GetDictionary("resultat_transaction") is not { } result)
        {
            droplets_a_livrer = 0;
            fruits_a_livrer = null;
            return;
        }

        GenereListeNouveauxFruits([result]);
        ReadDelivery(result, (card, _) => card.carte);
    }

    /// <summary>
    /// Reads one of several pots that are opened one after the other: the cards then show what the player holds right after this
    /// one. Call <see cref="GenereListeNouveauxFruits"/> with all pots still closed first.
    /// </summary>
    public static void FromResultatTransaction(JsonMap? resultat_transaction)
    {
        if (resultat_transaction is null)
        {
            fruits_a_livrer = [];
            return;
        }

        pot_en_cours_d_ouverture = (TypePot)resultat_transaction.GetInt("type_de_pot");
        ReadDelivery(resultat_transaction, (card, quantity) => card.carte + quantity - GetNbInPots(card.id, card.typeCarte));
    }

    /// <summary>Counts the copies in these results, and finds the cards whose every copy came with them.</summary>
    public static void GenereListeNouveauxFruits(IEnumerable<object?> results)
    {
        NouveauxFruits.Clear();
        NouveauxChampis.Clear();
        copies.Clear();

        var lots = results.SelectMany(r => ReadLots(r as JsonMap) ?? []).ToList();
        foreach (var (num, mushroom, quantity) in lots) copies[(num, mushroom)] = copies.GetValueOrDefault((num, mushroom)) + quantity;

        foreach (var (num, mushroom) in lots.Select(l => (l.Num, l.IsMushroom)).Distinct())
        {
            var card = FindCard(num, mushroom);
            if (card.carte == copies[(num, mushroom)] && card.niv == GetNivMinParRarete(card.typeCarte)
                && !(mushroom ? CHAMPIS_DEBUT : FRUITS_DEBUT).Contains(num))
                (mushroom ? NouveauxChampis : NouveauxFruits).Add(num);
        }
    }

    public static bool IsCarteDecouverte(int id, bool isChampi) => (isChampi ? NouveauxChampis : NouveauxFruits).Contains(id);

    public static int GetNbInPots(int id, TypeCarte type) => copies.GetValueOrDefault((id, type == TypeCarte.CHAMPIGNON));

    public static void Reset()
    {
        droplets_a_livrer = 0;
        gems_a_livrer = 0;
        fruits_a_livrer = null;
    }

    public static void Forget()
    {
        Reset();
        GenereListeNouveauxFruits([]);
        pot_en_cours_d_ouverture = TypePot.NONE;
        emplacement_en_cours_d_ouverture = 0;
    }

    private static void ReadDelivery(JsonMap result, Func<ModelFruitJoueur, int, int> shownCopies)
    {
        emplacement_en_cours_d_ouverture = result.GetInt("emplacement");
        droplets_a_livrer = result.GetInt("droplets_a_livrer");
        gems_a_livrer = result.GetInt("gems_a_livrer");
        fruits_a_livrer = null;
        fruits_a_livrer = (ReadLots(result) ?? throw new MyException("FromOuverturePot aucune carte a livrer")).ConvertAll(lot =>
        {
            // A copy of the record: a card that comes in two lots keeps a count for each.
            var card = FindCard(lot.Num, lot.IsMushroom).Clone();
            card.a_livrer = lot.Quantity;
            card.carte = shownCopies(card, lot.Quantity);
            return card;
        });
    }

    private static List<(int Num, bool IsMushroom, int Quantity)>? ReadLots(JsonMap? result) =>
        result.GetRecords("lots_a_livrer", lot => (lot.GetInt("num"), lot.GetString("type_client") != "fruit", lot.GetInt("quant")));

    private static ModelFruitJoueur FindCard(int num, bool isMushroom) =>
        ModelFruitsJoueur.GetCarteJoueur(num, isMushroom) ?? throw new InvalidDataException($"lots_a_livrer: no card {num}");
}

public static class From_Pots_Commander
{
    public static void FromDictionary(JsonMap? service_menu)
    {
        FromPHPBase.ParseBase(service_menu);
        FromServicesMenu.ResultatCommandePot = service_menu.GetString("status_transaction") == "OK"
            ? FromServicesMenu.ResultatCommanderPot.OK
            : FromServicesMenu.ResultatCommanderPot.pot_non_commandable;
    }
}

public static class From_Pots_Upgrade
{
    public static void FromDictionary(JsonMap? service_menu) => FromPHPBase.ParseBase(service_menu);
}
