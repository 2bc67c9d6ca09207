using Pellomar.Game.Match.Fight;
using Pellomar.Game.Shell;
using Pellomar.Game.Util;

namespace Pellomar.Game.Match.Looks;

/// <summary>A fighter off the field, standing on a canvas.</summary>
public class Comedien : Element
{
    /// <param name="gestes">What it does, by its looks. It begins with the first.</param>
    public Comedien(int num, float taille, bool versLaGauche, params ReadOnlySpan<Func<Apparence, Clip>> gestes)
        : this(
            new Marionnette(HelperImagesFruits.GetSpriteCarteFruit(num)), Apparence.De(RessourcesLoader.Dessin(num)), taille, versLaGauche,
            gestes)
    {
    }

    /// <summary>The same for somebody else who has a body of the same parts.</summary>
    protected Comedien(
        SceneObject marionnette, Apparence apparence, float taille, bool versLaGauche, params ReadOnlySpan<Func<Apparence, Clip>> gestes)
        : base("comedien")
    {
        List<Clip> clips = [];
        foreach (var geste in gestes) clips.Add(geste(apparence));

        marionnette.Scale = new(versLaGauche ? -taille : taille, taille);
        Pivot = Align.Bottom;
        Size = new(160 * taille, 220 * taille);
        Add(marionnette);
        Add(new SortGroup());
        var animator = new Animator(clips) { Puppet = marionnette, Phase = VisualRandom.Unit };
        Add(animator);
        animator.Play(clips[0].Name);
    }

    /// <summary>Breathes.</summary>
    public static Clip Attendre(Apparence apparence) => Gestuelle.Repos(apparence.Carrure).As(Gestes.Repos, 1.5f, Gestes.Repos);
}
