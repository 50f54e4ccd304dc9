// Corners of the interface.
layout(location = 0) in vec3 corner;
layout(location = 1) in vec4 color;
layout(location = 2) in vec4 cornerUv0;
layout(location = 3) in vec4 cornerUv1;
layout(location = 4) in vec4 cornerUv2;
layout(location = 5) in vec2 groupAlphaAndLayer;
layout(location = 6) in vec4 place;
layout(location = 7) in vec4 clip;
uniform mat4 toWorld;

// Hands a corner on that lies at that point of the world.
void placeAt(vec3 world) {
    worldPoint = world;
    worldNormal = mat3(toWorld) * vec3(0, 0, -1);
    uv0 = cornerUv0;
#ifdef PICTURE_ARRAY
    pictureAt = inPictures(place.xy + uv0.xy * place.zw, groupAlphaAndLayer.y);
#else
    pictureAt = uv0.xy * _MainTexPlace.xy + _MainTexPlace.zw;
#endif
    uv1 = cornerUv1;
    uv2 = cornerUv2;
    float alpha = color.a * abs(groupAlphaAndLayer.x);
    tint = vec4(color.rgb * alpha, alpha);
    grey = groupAlphaAndLayer.x < 0 ? 1 : 0;
    area = place;
    layer = groupAlphaAndLayer.y;
    gl_Position = toPicture * vec4(world, 1);
    gl_ClipDistance[0] = corner.x - clip.x;
    gl_ClipDistance[1] = corner.y - clip.y;
    gl_ClipDistance[2] = clip.z - corner.x;
    gl_ClipDistance[3] = clip.w - corner.y;
}

vec3 worldCorner() { return (toWorld * vec4(corner, 1)).xyz; }
