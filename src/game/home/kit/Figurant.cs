using Pellomar.Game.Audio;
using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Looks;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home;

/// <summary>A fighter between two matches: it breathes, and shows its blow now and then, and whenever it is touched.</summary>
public sealed class Figurant : Element
{
    public Figurant(int num, float taille, bool versLaGauche) : base("figurant")
    {
        var apparence = Apparence.De(RessourcesLoader.Dessin(num));
        var frappe = Gestuelle.Frappe(apparence.Coup).As(Gestes.Frappe, 0.7f, Gestes.Repos);
        if (Gestuelle.PendantLaFrappe(apparence.Carrure) is { } ailes) frappe.Add(ailes);
        var marionnette = new Marionnette(HelperImagesFruits.GetSpriteCarteFruit(num))
        {
            Scale = new Vector2(versLaGauche ? -taille : taille, taille),
        };

        Pivot = Align.Bottom;
        Size = new(160 * taille, 220 * taille);
        Add(marionnette);
        Add(new SortGroup());
        Add(new Animator(Gestuelle.Repos(apparence.Carrure).As(Gestes.Repos, 1.5f, Gestes.Repos), frappe)
        {
            Puppet = marionnette,
            Phase = Whim.Unit,
        });
        Add(new Humeur());
    }

    /// <summary>The parts that one is made of, to be read ahead.</summary>
    public static IEnumerable<string> Images(int num) => Marionnette.Images(HelperImagesFruits.GetSpriteCarteFruit(num));

    public void Frapper() => Get<Humeur>()!.Frapper();

    private sealed class Humeur : Component
    {
        private float envie = Whim.Between(1.5f, 12);

        protected override void OnStart() => Get<Animator>()!.Play(Gestes.Repos);

        protected override void OnUpdate()
        {
            if ((envie -= Time.Delta) < 0) Frapper();
        }

        protected override void OnPointerDown()
        {
            SoundManager.CallSound(_IDSon.Pouf2, 0.6f);
            Frapper();
        }

        public void Frapper()
        {
            envie = Whim.Between(5, 14);
            Get<Animator>()!.Play(Gestes.Frappe);
        }
    }
}
